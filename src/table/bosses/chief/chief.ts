// The chief of the tribes opens his gallery.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';

export default {
  type: FishConfig.fishType.chief,
  isNeverLate: true,
  isAlone: true,
  othersWait: true,
  prize: [{ after: 0.7, fromFish: true }],
} satisfies Boss;
