// The queen has gone.
import { leaveBannerPrefab } from '../../../bosses/energyBanners';

export default leaveBannerPrefab('queen', 804);
