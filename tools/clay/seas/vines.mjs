// Vines that hang from above; they sway.

import { dice, leaf } from '../shapes/landscapes.mjs';
import { mix, tube } from '../shapes.mjs';

export const size = [190, 290];
export const quality = 66;
export const mist = ['#5cb08c', '#1f6c60', 0.24, 0.4];
const next = dice(10);
const lumps = [];
for (const [x, long, bend] of [[40, 190, 10], [96, 270, -12], [150, 150, 10], [124, 220, 8]]) {
  const at = (t) => [x + Math.sin(t * 4 + x) * bend, -20 + t * long];
  lumps.push(tube([0, 0.25, 0.5, 0.75, 1].map((t) => [...at(t), 0, 4.5 - t * 3]), '#4a6c44', '#6c9c50', { gloss: 0.2 }));
  for (let i = 1; i < long / 17; i++) {
    const t = (i * 17) / long;
    const s = i % 2 ? 1 : -1;
    lumps.push(...leaf(...at(t), 4 + (i % 3) * 3, 1.57 - s * (0.9 + next() * 0.4), 30 * (1.1 - t * 0.5), 9.5 * (1.1 - t * 0.4), mix('#2c6c44', '#3c8450', next()), mix('#5ca054', '#8cc068', next()), { bend: s * 0.4 }));
  }
}

export { lumps };
