// Fish that do more than swim and die, by type. All others are plain `Fish`.
import type { Fish } from '../../../src/game/jdc/fish/Fish';
import { FishConfig } from '../../../src/game/jdc/fish/FishConfig';
import { YiChuJiFa } from '../../../src/game/jdc/fish/YiChuJiFa';

const { yiWangDaJin } = FishConfig.fishType;

export const FISH_CLASSES: Readonly<Record<number, new () => Fish>> = {
  [yiWangDaJin]: YiChuJiFa,
};
