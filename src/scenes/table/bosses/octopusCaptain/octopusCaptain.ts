// The octopus captain. Whoever catches him turns a wheel.

import { ConstantVals } from '#core/base/ConstantVals';
import { payClassic } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { FORMULA, showBossRollerOther } from '../BossRollerOther';
import { bannerOf, gameForSum } from '../prizeGames';
import { OctopusCaptainFish } from './OctopusCaptainFish';
import { OctopusCaptainRoller } from './OctopusCaptainRoller';
import { species } from './species';

export default {
  type: species.type,
  Fish: OctopusCaptainFish,
  prize: [
    gameForSum({
      after: 1.4,
      opens: 'game/wboss_turntable/wboss_turntable',
      Game: OctopusCaptainRoller,
      sum: bannerOf(ConstantVals.PLAY_EXCELLENT),
      watch: showBossRollerOther(FORMULA.extraFirst),
      pay: ({ fish, isOwn }, release) =>
        payClassic(fish, fish.fishPos, { release }, isOwn ? fish.fishExtraMul : fish.fishDeadMultiple),
    }),
  ],
} satisfies Boss;
