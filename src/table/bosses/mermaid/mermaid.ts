// The mermaid hides behind a shield, and leaves four digits to be rolled.

import { bus } from '../../../engine/events';
import { FishConfig } from '../../../fish/FishConfig';
import { fishIdOf } from '../../../fish/FishDataTransfer';
import { AudioManager } from '../../../sound/AudioManager';
import type { Boss } from '../Boss';
import { spinner } from '../spinner';

export default {
  type: FishConfig.fishType.meiRenYu,
  music: AudioManager.bgm_mermaid,
  greeting: AudioManager.mer_chat_1,
  enter: (fish) => bus.emit('showMRYAppear', fishIdOf(fish)),
  sayings: [AudioManager.mer_chat_0, AudioManager.mer_chat_1, AudioManager.mer_chat_2],
  isShielded: true,
  end: (_sea, _fish, isSeen) => {
    if (!isSeen) return;
    AudioManager.instance.playEffect(AudioManager.mer_ds);
    AudioManager.instance.playEffect(AudioManager.mer_chat_ds);
  },
  prize: [{ after: 3.2, watch: spinner('mry') }],
} satisfies Boss;
