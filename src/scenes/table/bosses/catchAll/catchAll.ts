// The fish that takes its like along.
import type { Boss } from '../Boss';
import { CatchAllFish } from './CatchAllFish';
import { species } from './species';

export default {
  type: species.type,
  Fish: CatchAllFish,
} satisfies Boss;
