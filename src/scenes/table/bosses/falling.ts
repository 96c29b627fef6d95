// The death of large figures. Their parts move by themselves, so this only moves the whole figure.
import type { Key, Track } from '#engine/clips';
import { quadOut, sineIn } from '#engine/ease';

/** Seconds at the end in which a boss is hardly seen any more. His game appears meanwhile. */
export const FADES = 0.5;

/** Seconds until the figure is back from its leap. Then it trembles to both sides, further and further. */
const LANDS = 0.5;
/** Seconds that it trembles to one side. */
const TREMBLE = 0.05;

/** The last hit throws the figure up. Then it swells, and goes with a bang, FADES before its death is over. */
export function bursting(seconds: number): Track {
  const bang = seconds - FADES;
  const trembling = Array.from({ length: Math.round((bang - LANDS) / TREMBLE) }, (_, i): Key => {
    return [LANDS + i * TREMBLE, (i % 2 ? 1 : -1) * i * 0.8];
  });
  return {
    x: trembling,
    y: [
      [0, 0],
      [0.2, 34, quadOut],
      [LANDS, 0, sineIn],
    ],
    scale: [
      [LANDS, 1],
      [bang, 1.25, sineIn],
      [bang + 0.1, 0.3],
    ],
    opacity: [
      [bang, 1],
      [bang + 0.1, 0],
    ],
  };
}

/** The event for `StagedFish`, which shows the bang. It begins small, so it comes a little earlier. */
export const bangOf = (seconds: number) => [seconds - FADES - 0.05, 'bang'] as const;
