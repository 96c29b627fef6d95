// The dragon whose lightning strikes the small fish around him.
import type { Boss } from '../Boss';
import { caughtWords } from '../caughtTitle';
import { greatWin } from '../GreatWin';
import { sumGame } from '../kings';
import { species } from './species';
import { READ, SUM_AFTER, ThunderDragonFish } from './ThunderDragonFish';

export default {
  type: species.type,
  Fish: ThunderDragonFish,
  takes: (dragon, others) => {
    if (others.length) dragon.node?.get(ThunderDragonFish)?.strike(dragon, others);
  },
  prize: [
    {
      ...sumGame(species.type),
      after: SUM_AFTER,
      answers: ({ chain }) =>
        chain ? [...caughtWords(species.type, `fishWins_${species.type}`), READ] : caughtWords(species.type),
      play: (prize) => greatWin(prize, { isCounted: !!prize.fish.chain }),
    },
  ],
} satisfies Boss;
