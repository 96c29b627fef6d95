// The queen of the abyss, a boss that pays in warheads.
import { ConstantVals } from '#core/base/ConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import type { Boss } from '../Boss';
import { species } from './species';

export default {
  type: species.type,
  caught: () => AudioManager.stopBg(),
  farewell: () => bus.emit(ConstantVals.PLAY_GAME_BG),
} satisfies Boss;
