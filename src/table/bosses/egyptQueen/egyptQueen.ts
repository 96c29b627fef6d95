// The queen of the desert has the sea to herself.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';

export default {
  type: FishConfig.fishType.egyptQuene,
  isNeverLate: true,
  isAlone: true,
  othersWait: true,
  prize: [{ after: 0.7, fromFish: true }],
} satisfies Boss;
