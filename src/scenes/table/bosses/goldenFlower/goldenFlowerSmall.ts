// The small golden flower: anything up to a straight.
import type { Boss } from '../Boss';
import { goldenFlower } from './GoldenFlowerCards';
import { small } from './species';

export default { type: small.type, ...goldenFlower } satisfies Boss;
