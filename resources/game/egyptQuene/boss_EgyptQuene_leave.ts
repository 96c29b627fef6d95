// The queen has gone.
import { leaveBannerPrefab } from '../../../src/table/bosses/energyBanners';

export default leaveBannerPrefab('queen', 804);
