// The treasure bowl. Whoever catches it rolls three digits.

import type { Boss } from '../Boss';
import { gameForSum } from '../prizeGames';
import { species } from './species';
import { TreasureBowlFish } from './TreasureBowlFish';
import { TreasureBowlRoller } from './TreasureBowlRoller';

export default {
  type: species.type,
  Fish: TreasureBowlFish,
  prize: [gameForSum({ after: 0.7, opens: 'game/excellent_roller/excellent_roller', Game: TreasureBowlRoller })],
} satisfies Boss;
