// A fern of the flooded jungle; it sways.

import { dice, leaf } from '../shapes/landscapes.mjs';
import { mix, tube, wind } from '../shapes.mjs';

export const size = [270, 190];
export const quality = 62;
export const mist = ['#3c9478', '#0a4044', 0.26, 0.6];
const next = dice(4);
const lumps = [];
for (const [angle, long, turn, z] of [[-1.57, 160, 0.3, 0], [-2.1, 160, -0.8, 4], [-1.05, 160, 0.8, 4], [-2.55, 140, -0.9, 10], [-0.6, 140, 0.9, 10], [-1.85, 118, -0.6, 16], [-1.28, 118, 0.6, 16]]) {
  const stem = wind(135, 196, angle, long, 4.5, () => turn, { z, steps: 13, end: 0.3 });
  lumps.push(tube(stem, '#4a7c48', '#7cac5c', { gloss: 0.2 }));
  stem.forEach(([x, y], i) => {
    if (i < 2) return;
    const dir = angle + (turn * i) / 13;
    const size = 28 * Math.sin(0.5 + (i / 13) * 2.45);
    for (const s of [-1, 1]) lumps.push(...leaf(x, y, z + 2, dir + s * 1.05, size, 5, mix('#2c6c48', '#3c8450', next()), mix('#5c9c58', '#80b468', next()), { rib: false, bend: -s * 0.3 }));
  });
}

export { lumps };
