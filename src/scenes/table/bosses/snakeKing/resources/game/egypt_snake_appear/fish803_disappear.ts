// Says that the snake king has gone.
import { leaveBannerPrefab } from '../../../../energyBanners';

export default leaveBannerPrefab('snakeKing', 803);
