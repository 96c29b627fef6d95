// Says that the snake king has gone.

import { leaveBannerPrefab } from '#scenes/table/bosses/energyBanners';
import { species } from '../../../species';

export default leaveBannerPrefab('snakeKing', species.type);
