// A money bag.

import { starCoin, view } from '../shapes/solids.mjs';
import { tube } from '../shapes.mjs';

const D = '#b05c20';
const C = '#dc8e44';
const T = '#f8c47c';
export const layers = { body: [
  // the mouth above the cord
  ...[[76, 34, 18], [180, 34, 18], [106, 25, 20], [150, 25, 20], [128, 32, 20]].map(([x, y, r], i) => tube([[128, 84, -4, 22], [(x + 128) / 2, 54, 0, r * 0.9], [x, y, 2 + i * 3, r]], C, T, { blend: 3, gloss: 0.7, glow: 0.15 })),
  { spun: { from: [128, 72, -30], to: [128, 248, -30], wide: [[0, 30], [0.12, 44], [0.34, 86], [0.62, 112], [0.84, 104], [0.96, 78], [1, 56]] }, colour: T, tip: D, flat: 0.6, gloss: 0.8, glow: 0.2, blend: 4 },
  ...[-1, 1].map((s) => tube([[128 + s * 20, 98, 0, 5], [128 + s * 44, 122, 0, 8], [128 + s * 70, 166, 0, 2]], D, D, { dig: 6 })),
  tube([[88, 80, 4, 10], [110, 90, 20, 13], [146, 90, 20, 13], [168, 80, 4, 10]], '#ffb000', '#ffe24e', { gloss: 1.6, glow: 0.25 }),
  ...starCoin(view(126, 172, 60, -0.24, 0.1, -0.12), 40),
] };
