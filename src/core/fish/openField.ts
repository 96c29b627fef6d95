// The open field: where a fish can be seen and hit at all seats. Around it lie the controls: the columns of buttons at the sides,
// the bars and purses above, the tray and purses below. The sea is turned round for the upper seats, and the field with it.

import { HEIGHT, WIDTH } from '../../engine/geometry';

/** How far the controls reach into the sea, from the sides, and from above and below. */
export const [ASIDE, ACROSS] = [75, 72];

export const isInOpenField = (x: number, y: number) =>
  x > ASIDE && x < WIDTH - ASIDE && y > ACROSS && y < HEIGHT - ACROSS;
