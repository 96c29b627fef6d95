// Says that the snake king has gone.
import { leaveBannerPrefab } from '#scenes/table/bosses/energyBanners';

export default leaveBannerPrefab('snakeKing', 803);
