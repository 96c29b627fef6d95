// The dragon king drives all other fish away. Whoever catches him turns a double wheel.

import { ConstantVals } from '#core/base/ConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import { CENTRE } from '../../effects/heights';
import { payClassic } from '../../effects/prizeRoad';
import type { Boss } from '../Boss';
import { FORMULA, showBossRollerOther } from '../BossRollerOther';
import { bannerOf, gameForSum } from '../prizeGames';
import { BossDragonKing } from './BossDragonKing';
import { DragonKingRoller } from './DragonKingRoller';
import { species } from './species';

export default {
  type: species.type,
  Fish: BossDragonKing,
  needsTime: true,
  greeting: AudioManager.room12_appear_42,
  music: AudioManager.Boss17_BGM,
  sayings: [
    AudioManager.room12_normal_17_0,
    AudioManager.room12_normal_17_1,
    AudioManager.room12_normal_17_2,
    AudioManager.room12_normal_17_3,
  ],
  prize: [
    gameForSum({
      after: 2.6,
      opens: 'game/boss_turntable_dragonKing/boss_turntable_dragonKing',
      Game: DragonKingRoller,
      sum: bannerOf(ConstantVals.PLAY_GOTRICH),
      watch: showBossRollerOther(FORMULA.extraFirst),
      pay: ({ fish, isOwn }, release) =>
        isOwn ? payClassic(fish, CENTRE, { release }, fish.fishExtraMul) : payClassic(fish, fish.fishPos, { release }),
    }),
  ],
} satisfies Boss;
