// The death of large figures. Their parts move by themselves, so this only moves and fades the whole figure.
import type { Track } from '../../../engine/clips';
import { quadOut, sineIn } from '../../../engine/ease';

/** Seconds at the end in which a boss is hardly seen any more. His game or his sum appears meanwhile: the stage is never empty. */
export const FADES = 0.5;

/** The last hit throws the figure up a little. Then it sinks, and disappears after so many seconds. */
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
    [seconds - FADES, 1],
    [seconds, 0],
  ],
});
