// Says who has caught the Egyptian queen.
import { killBannerPrefab } from '#scenes/table/bosses/energyBanners';

export default killBannerPrefab('egyptQueen');
