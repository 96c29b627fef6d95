// The two-headed dragon is the boss of the bullet match. The music ends with it.
import type { Boss } from '../Boss';
import { ShuangTouLong } from './ShuangTouLong';
import { species } from './species';

export default {
  type: species.type,
  Fish: ShuangTouLong,
  countDown: 'game/renyu/BulletCountDown',
} satisfies Boss;
