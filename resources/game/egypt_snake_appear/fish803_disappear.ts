// The snake king has gone.
import { leaveBannerPrefab } from '../../../src/table/bosses/energyBanners';

export default leaveBannerPrefab('snakeKing', 803);
