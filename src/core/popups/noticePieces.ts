// Pieces that notices share.
import { pill, type Size } from '../../ui';

/** Larger than any window, wherever its middle is. */
export const EVERYWHERE: Size = [3000, 3000];

/** What a notice stands on. */
export const noticeGround = (size: Size, radius = 28) =>
  pill(size, { fill: 'rgba(6,33,74,.94)', line: '#ffd764', lineWidth: 2.5, radius });
