// Says who has caught the desert queen.
import { killBannerPrefab } from '../../../../energyBanners';

export default killBannerPrefab('egyptQueen');
