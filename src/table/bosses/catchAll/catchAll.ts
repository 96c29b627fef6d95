// The fish that takes its like along.
import type { Boss } from '../Boss';
import { species } from './species';
import { YiChuJiFa } from './YiChuJiFa';

export default {
  type: species.type,
  Fish: YiChuJiFa,
} satisfies Boss;
