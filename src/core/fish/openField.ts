// The open field: the part of the sea where fish can be seen and hit at every seat. Around it are the buttons at the
// sides, the bars at the upper edge, and the tray at the lower edge. The field is symmetric, because the upper seats
// see the sea turned round.

import { HEIGHT, WIDTH } from '#engine/geometry';

/** How far the buttons reach into the sea, from both sides. */
export const BUTTONS_REACH = 75;
/** How far bars and tray do, from the upper and lower edge. */
export const BARS_REACH = 72;

export const isInOpenField = (x: number, y: number) =>
  x > BUTTONS_REACH && x < WIDTH - BUTTONS_REACH && y > BARS_REACH && y < HEIGHT - BARS_REACH;
