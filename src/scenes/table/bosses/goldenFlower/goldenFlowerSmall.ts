// The small golden flower. It carries a straight at most.
import type { Boss } from '../Boss';
import { goldenFlower } from './goldenFlower';
import { small } from './species';

export default { type: small.type, ...goldenFlower } satisfies Boss;
