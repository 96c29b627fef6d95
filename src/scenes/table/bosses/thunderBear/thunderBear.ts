// The thunder bear. It pays gold, and points on cards.
import { AudioManager } from '#core/sound/AudioManager';
import type { Boss } from '../Boss';
import { BEAR_PRIZE } from './bearPrize';
import { species } from './species';
import { ThunderBearFish } from './ThunderBearFish';

export default {
  type: species.type,
  Fish: ThunderBearFish,
  greeting: AudioManager.THUNDER_BEAR_APPEAR,
  music: AudioManager.THUNDER_BEAR_BGM,
  prize: BEAR_PRIZE,
} satisfies Boss;
