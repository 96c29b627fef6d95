// The two-headed dragon is the boss of the bullet match. The music ends with it.
import { FishConfig } from '../../../fish/FishConfig';
import type { Boss } from '../Boss';
import { ShuangTouLong } from './ShuangTouLong';

export default {
  type: FishConfig.fishType.shuangTouLong,
  Fish: ShuangTouLong,
  isAlone: true,
  countDown: 'game/renyu/BulletCountDown',
} satisfies Boss;
