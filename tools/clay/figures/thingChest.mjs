// A treasure chest, open and full of gold.
import { ball } from '../shapes.mjs';
import { hull, plate, starCoin, THING, view, WOOD } from '../treasure.mjs';
export const { size, hidden, joints, poses } = THING;
const to = view(123, 143, 99, -0.36, 0.34);
const [G, L] = ['#ffb000', '#ffe24e'];
const GOLDEN = { round: 7, gloss: 1.6, glow: 0.3 };
// the lid stands up behind, and shows its inside
const lid = (x) => Array.from({ length: 13 }, (_, i) => { const a = (i / 12) * Math.PI; return [x, 0.1 - (0.5 - 0.5 * Math.cos(a)) * 1.26, -0.6 - Math.sin(a) * 0.4]; });
const wall = (x, low, high) => [[-x, low, -0.6], [x, low, -0.6], [x, high, -0.6], [-x, high, -0.6]];
const front = (x0, x1, y0, y1) => [[x0, y0, 0.62], [x1, y0, 0.62], [x1, y1, 0.62], [x0, y1, 0.62]];
const side = (z0, z1, y0, y1) => [[1, y0, z0], [1, y0, z1], [1, y1, z1], [1, y1, z0]];
const heap = [[-0.55, 0, -0.1, 40], [0.55, 0, -0.1, 40], [0, -0.1, -0.1, 52], [-0.3, 0, 0.3, 40], [0.4, 0, 0.3, 40]];
export const layers = { body: [
  { area: hull([...lid(-1), ...lid(1)].map(to)), sharp: true, z: -50, round: 16, colour: WOOD[1], tip: WOOD[2], glow: 0.2 },
  plate(wall(1, 0.1, -1.16), to, -34, G, L, GOLDEN),
  plate(wall(0.83, -0.1, -1), to, 0, '#4a1210', '#7a2c1c', { paint: true, glow: 0.2 }),
  { ...plate(wall(0.83, -0.1, -1), to, 0, '#4a1210', '#8a3420', { round: 12 }), dig: 12 },
  ...heap.map(([x, y, z, r]) => { const [a, b] = to([x, y, z]); return ball(a, b, -36, r, '#e88a00', { tip: G, flat: 0.6, gloss: 1.2, glow: 0.3 }); }),
  ...starCoin(view(66, 105, 32, -0.4, 0.5, -0.3), 0),
  ...starCoin(view(192, 107, 30, 0.4, 0.5, 0.3), 0),
  ...starCoin(view(130, 85, 44, -0.2, 0.3, 0.1), 10),
  plate(side(-0.62, 0.62, -0.12, 0.86), to, 20, WOOD[1], '#6a3414', { round: 8, glow: 0.2 }),
  plate(front(-1, 1, -0.12, 0.86), to, 24, '#b8682c', '#9a541f', { round: 8, glow: 0.3 }),
  plate(side(-0.62, 0.62, -0.14, 0.1), to, 30, '#d87800', G, { ...GOLDEN, glow: 0.15 }),
  plate(side(-0.62, -0.36, -0.14, 0.88), to, 30, '#d87800', G, { ...GOLDEN, glow: 0.15 }),
  plate(front(-1.02, 1.02, -0.14, 0.1), to, 34, G, L, GOLDEN),
  plate(front(-1.02, -0.74, -0.14, 0.88), to, 35, G, L, GOLDEN), plate(front(0.74, 1.02, -0.14, 0.88), to, 35, G, L, GOLDEN),
  plate([[-0.24, -0.08, 0.62], [0.24, -0.08, 0.62], [0.24, 0.36, 0.62], [0, 0.54, 0.62], [-0.24, 0.36, 0.62]], to, 42, L, '#fff0a0', { ...GOLDEN, round: 10 }),
  ball(...to([0, 0.2, 0.62]).slice(0, 2), 0, 8, '#7a2c04', { paint: true }),
] };
