// The octopus captain spins a wheel with his arms.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';
import { spinner } from '../spinner';
import { ZhangYuChuanZhang } from './ZhangYuChuanZhang';

export default {
  type: FishConfig.fishType.zhangYuChuanZhang,
  Fish: ZhangYuChuanZhang,
  prize: [{ after: 1.4, watch: spinner('zycz'), fromFish: true }],
} satisfies Boss;
