// The snowman brings the night with him, and pays gold and points.
import { FishConfig } from '../../../fish/FishConfig';
import { AudioManager } from '../../../sound/AudioManager';
import type { Boss } from '../Boss';

export default {
  type: FishConfig.fishType.snowMan,
  isAlone: true,
  music: AudioManager.Snowman807_BGM,
  background: FishConfig.changeGameBg.snowMan,
  othersWait: true,
  prize: [{ after: 0.7, fromFish: true }],
} satisfies Boss;
