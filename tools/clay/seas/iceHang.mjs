// What of an iceberg hangs below the surface.

import { dice, prism } from '../shapes/landscapes.mjs';
import { mix } from '../shapes.mjs';

export const size = [460, 290];
export const quality = 64;
export const mist = ['#a4dcf2', '#4494d2', 0.4, 0.6];
const next = dice(12);
const lumps = [];
for (const [x, r, long, lean] of [[20, 18, 60, -6], [48, 20, 104, -8], [82, 22, 76, -4], [112, 24, 168, -8], [150, 22, 118, -2], [186, 30, 272, 2], [224, 22, 142, 4], [256, 26, 204, 8], [292, 20, 96, 4], [318, 22, 146, 10], [350, 18, 70, 4], [376, 18, 102, 8], [404, 15, 50, 4], [430, 14, 66, 8]].sort((a, b) => a[2] - b[2])) {
  const t = next() * 0.5;
  lumps.push(...prism(x, -60, r, x + lean, long, lumps.length * 0.5, [mix('#c4eaf8', '#a8dcf2', t), mix('#94cdea', '#84c2e4', t), mix('#70b0dc', '#64a4d4', t)], { root: 1.5, shoulder: 0.74 }));
}

export { lumps };
