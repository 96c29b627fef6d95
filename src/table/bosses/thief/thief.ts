// The thief leaves five coins to be turned.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';

export default {
  type: FishConfig.fishType.thief,
  othersWait: true,
  prize: [{ after: 0.7, fromFish: true }],
} satisfies Boss;
