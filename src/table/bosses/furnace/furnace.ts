// The treasure furnace growls when it is hit, and pours out a heap of prizes.

import { bus } from '../../../engine/events';
import { FishConfig } from '../../../fish/FishConfig';
import { fishIdOf } from '../../../fish/FishDataTransfer';
import { AudioManager } from '../../../sound/AudioManager';
import type { Boss } from '../Boss';
import { BaiBaoLu } from './BaiBaoLu';

export default {
  type: FishConfig.fishType.baiBaoLu,
  Fish: BaiBaoLu,
  music: AudioManager.bgm_baibaolu,
  greeting: AudioManager.bbl_appear,
  enter: (fish) => bus.emit('showBaiBaoLuAppear', fishIdOf(fish)),
  arrive: (sea) => sea.scheduleOnce(() => AudioManager.instance.playEffect(AudioManager.bbl_fish_appear), 1.4),
  end: (_sea, _fish, isSeen) => {
    if (!isSeen) return;
    AudioManager.instance.playEffect(AudioManager.bbl_ds);
    bus.emit('showBaiBaoLuleave');
  },
  prize: [{ after: 0.7, fromFish: true }],
} satisfies Boss;
