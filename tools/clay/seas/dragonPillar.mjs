// A pillar of the palace with a dragon's body of stone wound around it.
import { block } from '../shapes/landscapes.mjs';
import { egg, scales, tube } from '../shapes.mjs';

export const size = [200, 560];
export const mist = ['#8c3446', '#340f34', 0.3, 0.62];
const X = 100;
const STONE = '#7c4656';
const LIGHT = '#9c6264';
const TRIM = '#b8805e';
const coil = Array.from({ length: 41 }, (_, i) => {
  const t = i / 40;
  const a = 0.6 + t * Math.PI * 5.2;
  return [X + Math.sin(a) * 46, 470 - t * 390, 16 + Math.cos(a) * 38, 10 + 8 * Math.sin(Math.PI * Math.min(1, t * 0.8 + 0.1)) ];
});
const comb = coil.flatMap(([x, y, z, r], i) => {
  const ahead = coil[i + 1];
  if (!ahead || z < 18) return [];
  const [dx, dy] = [ahead[0] - x, ahead[1] - y];
  const far = Math.hypot(dx, dy);
  const s = dx > 0 ? 1 : -1;
  const [ux, uy] = [(dy / far) * s, (-dx / far) * s];
  return [tube([[x + ux * r * 0.7, y + uy * r * 0.7, z + 3, 5], [x + ux * (r + 5) - dx * 0.2, y + uy * (r + 5) - dy * 0.2, z + 3, 3.4], [x + ux * (r + 11) - dx * 0.5, y + uy * (r + 11) - dy * 0.5, z + 1, 1]], TRIM, TRIM, { gloss: 0.3 })];
});
export const lumps = [
  { spun: { from: [X, 50, 0], to: [X, 500, 0], wide: [[0, 36], [0.08, 33], [0.5, 35], [1, 38]] }, flat: 0.6, colour: STONE, tip: '#5c3048', gloss: 0.3 },
  ...scales(coil, 9, '#7a4a50', '#a4685c').map((l) => ({ ...l, gloss: 0.35 })),
  ...comb,
  // the capital: brackets under a slab, as roofs rest on
  block(22, 8, 178, 30, 26, TRIM),
  ...[-54, -18, 18, 54].map((dx) => tube([[X + dx, 30, 26, 12], [X + dx * 0.72, 50, 24, 11]], LIGHT, STONE, { gloss: 0.3 })),
  block(46, 52, 154, 68, 30, TRIM),
  // the foot: a lotus
  { spun: { from: [X, 492, 0], to: [X, 560, 0], wide: [[0, 40], [0.25, 60], [0.5, 66], [0.62, 72], [1, 78]] }, flat: 0.6, colour: STONE, gloss: 0.3 },
  ...[-62, -42, -21, 0, 21, 42, 62].map((dx) => ({ way: egg(X + dx * 0.98, 516, 36 - Math.abs(dx) * 0.42, 19, 12, Math.PI / 2 + dx * 0.006), colour: LIGHT, tip: TRIM, flat: 0.6, blend: 2, gloss: 0.3 })),
  block(14, 542, 186, 570, 40, STONE),
];
