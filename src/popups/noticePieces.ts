// Pieces that notices and veils share.
import { pill, type Size, veil } from '../ui';

/** Larger than any window, wherever its middle is. */
export const EVERYWHERE: Size = [3000, 3000];

/** Dims all that lies below it. */
export function dusk(opacity: number) {
  const shade = veil().place({ opacity });
  shade.setSize(...EVERYWHERE);
  return shade;
}

/** What a notice stands on. */
export const noticeGround = (size: Size, radius = 28) =>
  pill(size, { fill: 'rgba(6,33,74,.94)', line: '#ffd764', lineWidth: 2.5, radius });
