// The snake king has gone.
import { leaveBannerPrefab } from '../../../bosses/energyBanners';

export default leaveBannerPrefab('snakeKing', 803);
