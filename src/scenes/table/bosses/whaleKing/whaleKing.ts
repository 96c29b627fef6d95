// The whale king swims and dies like other great fish, but pays so much that his sum is shown over the whole table.
import { species } from '../../../../core/fish/ordinary/whaleKing';
import type { Boss } from '../Boss';
import { showBossBadge } from '../bossBadge';
import { greatWin } from '../GreatWin';

/** Seconds from the catch until he has sunk. */
const SINKS = 1.4;

export default {
  type: species.type,
  prize: [
    { after: SINKS, isUntold: true, fromFish: true, play: greatWin, watch: async ({ fish }) => showBossBadge(fish) },
  ],
} satisfies Boss;
