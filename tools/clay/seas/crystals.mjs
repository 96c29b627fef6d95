// Crystals that keep a little light.

import { dice } from '../shapes/landscapes.mjs';
import { mix, tube } from '../shapes.mjs';
export const size = [340, 330];
export const foot = [170, 300];
const next = dice(8);
export const lumps = [
  ...[[-0.5, 170, 22, -20], [0.46, 190, 24, -18], [-0.22, 236, 30, -10], [0.18, 274, 34, 0], [-0.78, 116, 18, 0], [0.76, 120, 18, 4], [-0.02, 170, 26, 16], [0.42, 112, 20, 24], [-0.42, 104, 20, 26]].map(([a, long, r, z]) => {
    const [x, y] = [170 + a * 90, 310];
    const to = (t) => [x + Math.sin(a) * long * t, y - Math.cos(a) * long * t];
    return tube([[...to(0), z, r * 0.86], [...to(0.4), z, r * 0.98], [...to(0.66), z, r], [...to(0.84), z, r * 0.52], [...to(1), z - 4, 2]], mix('#3a5a9c', '#4a80b8', next()), '#a8ecf0', { facets: 3, glow: 0.22 });
  }),
  tube([[70, 312, 30, 18], [170, 318, 40, 26], [270, 312, 30, 18]], '#4a5278', '#5c648a', { rough: [26, 6, 5], blend: 6 }),
];
