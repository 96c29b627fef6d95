// The two-headed dragon, a boss that pays in warheads.
import { ConstantVals } from '#core/base/ConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Boss } from '../Boss';
import { species } from './species';
import { TwoHeadedDragonFish } from './TwoHeadedDragonFish';

export default {
  type: species.type,
  Fish: TwoHeadedDragonFish,
  needsTime: true,
  caught: () => AudioManager.stopBg(),
  farewell: () => bus.emit(ConstantVals.PLAY_GAME_BG),
} satisfies Boss;
