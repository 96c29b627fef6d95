// The thief. Whoever catches him turns five coins.
import type { Boss } from '../Boss';
import { energySum } from '../energySum';
import { gameForSum, payWinner } from '../prizeGames';
import { FishThief } from './FishThief';
import { FishThiefAward } from './FishThiefAward';
import { species } from './species';

export default {
  type: species.type,
  Fish: FishThief,
  prize: [
    gameForSum({
      after: 1,
      longest: 90, // if the player makes none of the five choices, they take nearly a minute
      opens: 'game/egypt_thief/egypt_thief',
      Game: FishThiefAward,
      sum: energySum('bigwin', { stays: 7, payer: 'thief' }),
      pay: payWinner,
    }),
  ],
} satisfies Boss;
