// The unicorn leaves two digits to be rolled by its seal.

import { bus } from '../../../engine/events';
import { FishConfig } from '../../../fish/FishConfig';
import { fishIdOf } from '../../../fish/FishDataTransfer';
import { AudioManager } from '../../../sound/AudioManager';
import type { Boss } from '../Boss';
import { spinner } from '../spinner';

export default {
  type: FishConfig.fishType.duJiaoShou,
  music: AudioManager.bgm_critfish,
  enter: (fish) => bus.emit('showSealAppear', fishIdOf(fish)),
  sayings: [AudioManager.crit_prov],
  end: (_sea, _fish, isSeen) => void (isSeen && bus.emit('showSealleave')),
  prize: [{ after: 1.6, watch: spinner('djs'), fromFish: true }],
} satisfies Boss;
