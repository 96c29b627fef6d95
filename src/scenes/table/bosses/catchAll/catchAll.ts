// The fish that takes all others of its kind along.
import { type CaughtFish, madeOf } from '../../sea/caught';
import { fishName } from '../../sea/fishName';
import type { Boss } from '../Boss';
import { greatWin } from '../GreatWin';
import { chainSumGame } from '../kings';
import { CatchAllFish } from './CatchAllFish';
import { species } from './species';

/** The player reads what the sum is for: the great fish, and who was in its bubble. */
const caughtIn = (fish: CaughtFish) => {
  const names = [fish.fishType, fish.inside].flatMap((type) => (type ? fishName(type) : [])).join(' + ');
  return fish.chainScore ? names : `${names}: ${madeOf(fish)}`;
};

export default {
  type: species.type,
  Fish: CatchAllFish,
  prize: [
    { ...chainSumGame(species.type), play: (prize) => greatWin(prize, undefined, undefined, caughtIn(prize.fish)) },
  ],
} satisfies Boss;
