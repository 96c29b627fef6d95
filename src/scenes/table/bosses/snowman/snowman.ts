// The snowman, who brings the night with him. He pays gold, and points in a draw of gems.
import { AudioManager } from '#core/sound/AudioManager';
import type { Boss } from '../Boss';
import { FishSnowMan } from './FishSnowMan';
import { SNOWMAN_PRIZE } from './snowManPrize';
import { species } from './species';

export default {
  type: species.type,
  Fish: FishSnowMan,
  needsTime: true,
  music: AudioManager.Snowman807_BGM,
  prize: SNOWMAN_PRIZE,
} satisfies Boss;
