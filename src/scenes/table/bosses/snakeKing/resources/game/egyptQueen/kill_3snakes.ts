// Says who has caught the snake king.
import { killBannerPrefab } from '../../../../energyBanners';

export default killBannerPrefab('snakeKing');
