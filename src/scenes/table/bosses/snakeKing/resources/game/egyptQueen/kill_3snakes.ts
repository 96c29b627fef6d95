// Says who has caught the snake king.
import { killBannerPrefab } from '#scenes/table/bosses/energyBanners';

export default killBannerPrefab('snakeKing');
