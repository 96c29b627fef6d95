// The queen of the abyss, a boss that pays in warheads.
import { AudioManager } from '#core/sound/AudioManager';
import type { Boss } from '../Boss';
import { warheadBoss } from '../warheadBoss';
import { species } from './species';

export default {
  ...warheadBoss(species.type, {
    comes: AudioManager.warning_bullet_801,
    leaves: AudioManager.warning_boss_leave_801,
    dies: AudioManager.bullet_boss_die_801,
  }),
} satisfies Boss;
