// Says who has caught the desert queen.
import { killBannerPrefab } from '#scenes/table/bosses/energyBanners';

export default killBannerPrefab('egyptQueen');
