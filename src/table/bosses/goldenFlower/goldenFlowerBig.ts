// The big golden flower: a flush, or better.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';
import { goldenFlower } from './GoldenFlowerCards';

export default { type: FishConfig.fishType.goldenFlowerBig, ...goldenFlower } satisfies Boss;
