// The two-headed dragon is the boss of the bullet match. The music ends with it.
import type { Boss } from '../Boss';
import { species } from './species';
import { TwoHeadedDragonFish } from './TwoHeadedDragonFish';

export default {
  type: species.type,
  Fish: TwoHeadedDragonFish,
} satisfies Boss;
