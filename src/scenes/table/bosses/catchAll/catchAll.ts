// The fish that takes all others of its kind along.
import { type CaughtFish, madeOf } from '../../sea/caught';
import { fishName } from '../../sea/fishName';
import type { Boss } from '../Boss';
import { greatWin, preyWords } from '../GreatWin';
import { chainSumGame } from '../kings';
import { CatchAllFish } from './CatchAllFish';
import { species } from './species';

/** The player reads what the sum is for: the great fish, and how many it has taken along of the kind that was in its bubble. */
function caughtIn(fish: CaughtFish) {
  const { fishType, inside, chain } = fish;
  const great = fishName(fishType);
  if (!inside) return chain ? preyWords(chain.length) : `${great}: ${madeOf(fish)}`;
  const small = fishName(inside);
  return chain ? `${great} + ${chain.length - 1} × ${small}` : `${great} + ${small}: ${madeOf(fish)}`;
}

export default {
  type: species.type,
  Fish: CatchAllFish,
  prize: [
    { ...chainSumGame(species.type), play: (prize) => greatWin(prize, undefined, undefined, caughtIn(prize.fish)) },
  ],
} satisfies Boss;
