// The two-headed dragon, a boss that pays in warheads.
import { AudioManager } from '#core/sound/AudioManager';
import type { Boss } from '../Boss';
import { warheadBoss } from '../warheadBoss';
import { species } from './species';
import { TwoHeadedDragonFish } from './TwoHeadedDragonFish';

export default {
  ...warheadBoss(species.type, {
    comes: AudioManager.warning_bullet,
    leaves: AudioManager.warning_boss_leave,
    dies: AudioManager.bullet_boss_die,
  }),
  Fish: TwoHeadedDragonFish,
  needsTime: true,
} satisfies Boss;
