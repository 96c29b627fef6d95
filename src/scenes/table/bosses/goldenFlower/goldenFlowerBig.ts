// The big golden flower. It carries a flush or better.
import type { Boss } from '../Boss';
import { goldenFlower } from './goldenFlower';
import { big } from './species';

export default { type: big.type, ...goldenFlower } satisfies Boss;
