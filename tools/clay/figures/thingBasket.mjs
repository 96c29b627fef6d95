// A basket full of goods.

import { gem, gift, RED, starCoin, view } from '../shapes/solids.mjs';
import { tube } from '../shapes.mjs';

const D = '#7a3c14';
const M = '#c87830';
const L = '#f8c47c';
const bend = (x) => 12 * Math.sqrt(1 - (x / 130) ** 2);
const strand = (x0, x1, y, r) => tube([0, 0.25, 0.5, 0.75, 1].map((t) => { const x = x0 + (x1 - x0) * t; return [128 + x, y + bend(x), 40 + Math.sin(t * Math.PI) * 8, r]; }), M, L, { gloss: 0.9, glow: 0.1 });
export const layers = { body: [
  tube([[24, 150, -60, 11], [34, 70, -60, 11], [76, 24, -60, 11], [128, 13, -60, 11], [180, 24, -60, 11], [222, 70, -60, 11], [232, 150, -60, 11]], M, L, { gloss: 0.8 }),
  ...starCoin(view(132, 74, 46, -0.2, 0.1, 0.2), -46),
  ...gift(view(80, 114, 50, -0.5, 0.4, -0.16), RED, 50, -30),
  ...gem(view(178, 112, 54, 0.2, 0.4, 0.2), ['#0834b8', '#1c8cf4', '#d8faff'], { edge: 2.5, round: 6, z: 0 }),
  { area: [[22, 146], [234, 146], [234, 146], [204, 240], [204, 240], [128, 252], [52, 240], [52, 240], [22, 146]], z: 14, round: 20, colour: D },
  ...[0, 1, 2].flatMap((row) => { const w = 96 - row * 10, n = row % 2 ? 4 : 5, one = (w * 2) / (row % 2 ? 4 : 5); return Array.from({ length: n }, (_, k) => strand(-w + k * one + 6, -w + (k + 1) * one - 6, 176 + row * 25, 12)); }),
  tube([[22, 144, 40, 14], [70, 156, 56, 15], [128, 160, 60, 15], [186, 156, 56, 15], [234, 144, 40, 14]], M, L, { gloss: 1, glow: 0.15 }),
] };
