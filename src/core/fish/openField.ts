// The open field: the part of the sea where fish can be seen and hit at every seat. Around it are the buttons at the
// sides, the bars at the upper edge, and the tray at the lower edge. The field is symmetric, because the upper seats
// see the sea turned round.

import { HEIGHT, WIDTH } from '#engine/geometry';

/** How far buttons and bars reach into the sea: from the sides, and from the upper and lower edge. */
export const ASIDE = 75;
export const ACROSS = 72;

export const isInOpenField = (x: number, y: number) =>
  x > ASIDE && x < WIDTH - ASIDE && y > ACROSS && y < HEIGHT - ACROSS;
