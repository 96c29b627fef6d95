// The fish that takes all others of its kind along.
import { formatNum } from '#core/base/amounts';
import { bossBadgeOn } from '../../effects/badges';
import type { Prize } from '../../effects/Prize';
import { staysOn } from '../../effects/passing';
import { sumOf } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { fishName } from '../../sea/fishName';
import type { Boss } from '../Boss';
import { makeRoom, showBossBadge } from '../bossBadge';
import { greatWin } from '../GreatWin';
import { sumGame } from '../kings';
import { CatchAllFish, PAYS_AFTER, SUM_AFTER, TOLD_AFTER } from './CatchAllFish';
import { species } from './species';

/** What the great fish itself has paid, and what all that it has swallowed. */
function partsOf({ fish }: Prize) {
  const { fishType, fishScore, inside } = fish;
  const prey = sumOf(fish) - fishScore;
  const part = (type: number, sum: number) => `${fishName(type)} ${formatNum(sum)}`;
  return prey && inside ? `${part(fishType, fishScore)} + ${part(inside, prey)}` : undefined;
}

export default {
  type: species.type,
  Fish: CatchAllFish,
  takes: ({ node, chairId }, others) =>
    node?.get(CatchAllFish)?.swallow(
      others.flatMap((other) => other.node?.get(Fish) ?? []),
      chairId,
    ),
  prize: [
    {
      ...sumGame(species.type),
      after: SUM_AFTER,
      watch: async ({ fish, hub }) => {
        makeRoom(fish);
        await hub.pause(TOLD_AFTER);
        void showBossBadge(fish);
        await hub.pause(PAYS_AFTER - TOLD_AFTER);
        const badge = bossBadgeOn(hub, fish.chairId);
        if (badge) staysOn(badge.node); // until his coins have landed
      },
      play: (prize) => greatWin(prize, { below: partsOf(prize) }),
    },
  ],
} satisfies Boss;
