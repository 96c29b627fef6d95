// Says that the desert queen has gone.
import { leaveBannerPrefab } from '../../../../energyBanners';

export default leaveBannerPrefab('egyptQueen', 804);
