// How great ones end who are made of layers: their figures writhe by themselves, and the body only has to go.
import type { Track } from '../../../engine/clips';
import { quadOut, sineIn } from '../../../engine/ease';

/** Thrown up by the last hit, it sinks, and is gone after so many seconds. */
export const falling = (seconds: number): Track => ({
  y: [
    [0, 0],
    [0.22, 34, quadOut],
    [0.6, 0, sineIn],
    [seconds - 0.55, -14],
    [seconds, -120, sineIn],
  ],
  scale: [
    [seconds - 0.45, 1],
    [seconds, 0.45, sineIn],
  ],
  opacity: [
    [seconds - 0.25, 1],
    [seconds, 0],
  ],
});
