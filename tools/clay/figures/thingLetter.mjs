// Mail: a letter with a seal.

import { pane, RED, slab } from '../shapes/panes.mjs';
import { ball, star } from '../shapes.mjs';

export const layers = {
  body: [
    ...slab(pane([[10, 60], [230, 38], [244, 200], [24, 226]], 18), 0, [4, 12], { colour: '#fff0c0', tip: '#ffd88a' }, '#c88a44'),
    { area: pane([[12, 58], [230, 36], [138, 158]], 22), z: 4, round: 14, sharp: true, colour: '#ffffff', tip: '#fff3cf' },
    ball(134, 138, 10, 32, RED[0], { tip: RED[1], flat: 0.55, gloss: 1.7 }),
    { area: star(134, 138, 21, 10, 1, -0.1), z: 24, round: 6, colour: '#fff3cf', glow: 0.4 },
  ],
};
