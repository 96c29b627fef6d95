// The queen of the abyss takes the music along when she is caught.
import { FishConfig } from '../../../fish/FishConfig';
import { AudioManager } from '../../../sound/AudioManager';
import type { Boss } from '../Boss';

export default {
  type: FishConfig.fishType.shenYuanNvWang,
  caught: () => AudioManager.stopBg(),
} satisfies Boss;
