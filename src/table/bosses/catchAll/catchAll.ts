// The fish that takes its like along.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';
import { YiChuJiFa } from './YiChuJiFa';

export default {
  type: FishConfig.fishType.yiWangDaJin,
  Fish: YiChuJiFa,
} satisfies Boss;
