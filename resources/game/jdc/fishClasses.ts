// Fish that do more than swim and die, by type. All others are plain `Fish`.

import { FishConfig } from '../../../src/fish/FishConfig';
import type { Fish } from '../../../src/table/sea/Fish';
import { GatlingTortoise } from '../../../src/table/sea/GatlingTortoise';
import { YiChuJiFa } from '../../../src/table/sea/YiChuJiFa';

const { gatlingTortoise, yiWangDaJin } = FishConfig.fishType;

export const FISH_CLASSES: Readonly<Record<number, new () => Fish>> = {
  [gatlingTortoise]: GatlingTortoise,
  [yiWangDaJin]: YiChuJiFa,
};
