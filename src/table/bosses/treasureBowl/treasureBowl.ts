// The treasure bowl pays what its three digits say.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';
import { spinner } from '../spinner';

export default {
  type: FishConfig.fishType.yuanBaoZhu,
  prize: [{ after: 0.7, watch: spinner('hm'), fromFish: true }],
} satisfies Boss;
