// The fish that takes all others of its kind along.
import type { Boss } from '../Boss';
import { CatchAllFish } from './CatchAllFish';
import { species } from './species';

export default {
  type: species.type,
  Fish: CatchAllFish,
} satisfies Boss;
