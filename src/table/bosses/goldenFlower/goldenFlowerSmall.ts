// The small golden flower: anything up to a straight.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';
import { goldenFlower } from './GoldenFlowerCards';

export default { type: FishConfig.fishType.goldenFlowerSmall, ...goldenFlower } satisfies Boss;
