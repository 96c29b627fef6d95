// The dragon king wants the sea for itself, and leaves a double wheel behind.

import { bus } from '../../../engine/events';
import { FishConfig } from '../../../fish/FishConfig';
import { fishIdOf } from '../../../fish/FishDataTransfer';
import { AudioManager } from '../../../sound/AudioManager';
import type { Boss } from '../Boss';
import { spinner } from '../spinner';
import { BossLongwang } from './BossLongwang';

export default {
  type: FishConfig.fishType.longWang,
  Fish: BossLongwang,
  isAlone: true,
  greeting: AudioManager.room12_appear_42,
  music: AudioManager.Boss17_BGM,
  background: FishConfig.changeGameBg.longWang,
  enter: (fish) => bus.emit('showAngelComing', fishIdOf(fish)),
  sayings: [0, 1, 2, 3].map((saying) => AudioManager[`room12_noraml_17_${saying as 0}`]),
  end: (_sea, _fish, isSeen) => void (isSeen && AudioManager.instance.playEffect(AudioManager.room12_quit_17)),
  prize: [{ after: 2.6, watch: spinner('lw') }],
} satisfies Boss;
