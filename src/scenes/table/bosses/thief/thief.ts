// The thief. Whoever catches him turns five coins.
import type { Boss } from '../Boss';
import { energySum } from '../energySum';
import { gameForSum } from '../prizeGames';
import { FishThief } from './FishThief';
import { FishThiefAward } from './FishThiefAward';
import { species } from './species';

/** Seconds from the catch until his game, in which the winner reads that he has caught him. */
const CAUGHT = 1.9;
/** Seconds for which the sum is shown: as long as any other that is worth so much. */
const SUM_READ = 4;

export default {
  type: species.type,
  Fish: FishThief,
  prize: [
    gameForSum({
      after: CAUGHT,
      longest: 90, // if the player makes none of the five choices, they take nearly a minute
      opens: 'game/egypt_thief/egypt_thief',
      Game: FishThiefAward,
      sum: energySum({ stays: SUM_READ }),
    }),
  ],
} satisfies Boss;
