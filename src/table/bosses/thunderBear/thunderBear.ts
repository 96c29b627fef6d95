// The thunder bear pays gold, and points on cards.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';

export default {
  type: FishConfig.fishType.ThunderBear,
  othersWait: true,
  prize: [{ after: 0.7, fromFish: true }],
} satisfies Boss;
