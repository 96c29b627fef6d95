// The orangutan leaves four things to be picked.
import { FishConfig } from '../../../fish/FishConfig';
import { AudioManager } from '../../../sound/AudioManager';
import type { Boss } from '../Boss';

export default {
  type: FishConfig.fishType.orangutan,
  music: AudioManager.ForestMonkey808_BGM,
  othersWait: true,
  prize: [{ after: 0.7, fromFish: true }],
} satisfies Boss;
