// The treasure bowl. Whoever catches it rolls three digits.

import { ConstantVals } from '#core/base/ConstantVals';
import type { Boss } from '../Boss';
import { FORMULA, showBossRollerOther } from '../BossRollerOther';
import { bannerOf, gameForSum, payFromFish } from '../prizeGames';
import { species } from './species';
import { TreasureBowlRoller } from './TreasureBowlRoller';

export default {
  type: species.type,
  prize: [
    gameForSum({
      after: 0.7,
      opens: 'game/excellent_roller/excellent_roller',
      Game: TreasureBowlRoller,
      sum: bannerOf(ConstantVals.PLAY_EXCELLENT),
      watch: showBossRollerOther(FORMULA.single),
      pay: payFromFish,
    }),
  ],
} satisfies Boss;
