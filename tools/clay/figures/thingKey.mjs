// A gift code opens with a golden key.

import { cast, RED } from '../shapes/panes.mjs';
import { ball, GOLD, ring } from '../shapes.mjs';

export const layers = {
  body: [
    ...cast([
      { way: [[56, 200, 0, 16], [92, 236, 0, 16]] },
      { way: [[92, 164, 0, 16], [124, 196, 0, 16]] },
      { way: [[28, 228, 0, 20], [130, 126, 2, 20]] },
      { way: [[120, 136, 8, 30]], flat: 0.8 },
      { way: ring(174, 82, 6, 53, 24), tip: GOLD.main },
    ]),
    ball(120, 136, 22, 17, RED[0], { gloss: 2.2, glow: 0.25 }),
  ],
};
