// The dragon whose lightning strikes the small fish around him.
import { formatNum } from '#core/base/amounts';
import { wordsOf } from '#ui';
import type { CaughtFish } from '../../sea/caught';
import type { Boss } from '../Boss';
import { caughtWords } from '../caughtTitle';
import { greatWin } from '../GreatWin';
import { sumGame } from '../kings';
import { species } from './species';
import { paidByHimself, paidByPrey, READ, SUM_AFTER, ThunderDragonFish, toldOf } from './ThunderDragonFish';

/** What he pays himself is most of the sum: it is told before his lightning adds to it, and once more at the end. */
const ownWords = (dragon: CaughtFish) => wordsOf('thunder_first', [formatNum(toldOf(dragon, paidByHimself(dragon)))]);

const partsOf = (dragon: CaughtFish, struck: number) =>
  wordsOf('thunder_parts', [formatNum(paidByHimself(dragon)), struck, formatNum(paidByPrey(dragon))]);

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
      answers: (dragon) =>
        dragon.chain ? [...caughtWords(species.type, ownWords(dragon)), READ] : caughtWords(species.type),
      play: (prize) => {
        const { fish } = prize;
        return greatWin(prize, fish.chain && { isCounted: true, below: partsOf(fish, fish.chain.length - 1) });
      },
    },
  ],
} satisfies Boss;
