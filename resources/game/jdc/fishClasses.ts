// Fish that do more than swim and die, by type. All others are plain `Fish`.
import type { Fish } from '../../../src/game/jdc/fish/Fish';
import { FishConfig } from '../../../src/game/jdc/fish/FishConfig';
import { GatlingTortoise } from '../../../src/game/jdc/fish/GatlingTortoise';
import { YiChuJiFa } from '../../../src/game/jdc/fish/YiChuJiFa';

const { gatlingTortoise, yiWangDaJin } = FishConfig.fishType;

export const FISH_CLASSES: Readonly<Record<number, new () => Fish>> = {
  [gatlingTortoise]: GatlingTortoise,
  [yiWangDaJin]: YiChuJiFa,
};
