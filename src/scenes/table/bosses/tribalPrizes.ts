// What the bosses of the tribal war have in common at the end of their games: the great sum, with the warheads that they drop.
import type { Prize } from '../effects/Prize';
import { warheadsIn } from './warheadShow';
import { winWithWarheads } from './winWithWarheads';

/** Shows the gold at that path, and the warheads beside it. */
export const tribalSum = (path: string) => (prize: Prize) => winWithWarheads(prize, warheadsIn(prize.fish), path);
