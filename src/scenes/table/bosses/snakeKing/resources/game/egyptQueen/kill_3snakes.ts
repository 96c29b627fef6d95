// Says who has won against the snake king.
import { killBannerPrefab } from '../../../../energyBanners';

export default killBannerPrefab('snakeKing');
