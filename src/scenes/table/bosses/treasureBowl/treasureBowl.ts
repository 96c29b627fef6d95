// The treasure bowl. Whoever catches it rolls three digits.

import type { Boss } from '../Boss';
import { gameForSum } from '../prizeGames';
import { species } from './species';
import { GAME, TreasureBowlFish } from './TreasureBowlFish';
import { TreasureBowlRoller } from './TreasureBowlRoller';

export default {
  type: species.type,
  Fish: TreasureBowlFish,
  prize: [gameForSum({ after: GAME, opens: 'game/excellent_roller/excellent_roller', Game: TreasureBowlRoller })],
} satisfies Boss;
