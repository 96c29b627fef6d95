// The fish that takes all others of its kind along.
import type { Boss } from '../Boss';
import { chainSumOf } from '../kings';
import { CatchAllFish } from './CatchAllFish';
import { species } from './species';

export default {
  type: species.type,
  Fish: CatchAllFish,
  prize: [chainSumOf(species.type)],
} satisfies Boss;
