// Says that the desert queen has gone.
import { leaveBannerPrefab } from '#scenes/table/bosses/energyBanners';

export default leaveBannerPrefab('egyptQueen', 804);
