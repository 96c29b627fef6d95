// The queen has gone.
import { leaveBannerPrefab } from '../../../../energyBanners';

export default leaveBannerPrefab('queen', 804);
