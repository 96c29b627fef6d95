// The fish that takes all others of its kind along.
import type { Prize } from '../../effects/Prize';
import { Fish } from '../../sea/Fish';
import type { Boss } from '../Boss';
import { greatWin } from '../GreatWin';
import { sumGame } from '../kings';
import { CatchAllFish, preyLine, SUM_AFTER, TOLD_AFTER } from './CatchAllFish';
import { species } from './species';

/** The great fish itself counts for the one in its bubble. */
function winOf(prize: Prize) {
  const { inside, chain } = prize.fish;
  return greatWin(prize, undefined, undefined, inside ? preyLine(chain?.length ?? 1, inside) : undefined);
}

export default {
  type: species.type,
  Fish: CatchAllFish,
  takes: ({ node, chairId }, others) =>
    node?.get(CatchAllFish)?.swallow(
      others.flatMap((other) => other.node?.get(Fish) ?? []),
      chairId,
    ),
  prize: [{ ...sumGame(species.type), after: SUM_AFTER, watchedAfter: TOLD_AFTER, play: winOf }],
} satisfies Boss;
