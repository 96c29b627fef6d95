// The queen of the abyss takes the music along when she is caught.
import { AudioManager } from '../../../sound/AudioManager';
import type { Boss } from '../Boss';
import { species } from './species';

export default {
  type: species.type,
  caught: () => AudioManager.stopBg(),
} satisfies Boss;
