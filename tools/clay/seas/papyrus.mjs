// Papyrus that went on growing under water; it sways.

import { dice } from '../shapes/landscapes.mjs';
import { mix, tube, wind } from '../shapes.mjs';

export const size = [290, 260];
export const quality = 56;
export const mist = ['#64b8a8', '#246c7c', 0.24, 0.58];
const next = dice(15);
const lumps = [];
for (const [x, long, lean, z] of [[145, 200, 0.04, 0], [129, 162, -0.34, 6], [163, 166, 0.34, 6], [117, 112, -0.6, 12], [177, 108, 0.6, 12]]) {
  const stem = wind(x, 268, -1.57 + lean * 0.5, long, 5, () => lean * 0.7, { z, end: 0.6 });
  const [px, py] = stem.at(-1);
  lumps.push(tube(stem, '#3c7c68', '#7cac74', { gloss: 0.3 }));
  for (let i = 0; i < 13; i++) {
    const a = -1.57 + lean + (i / 12 - 0.5) * 3.5;
    const far = 44 * (0.8 + next() * 0.35);
    lumps.push(tube(wind(px, py, a, far, 2.8, () => (i / 12 - 0.5) * 1.5, { z: z + 3, steps: 4, end: 0.6 }), '#6ca074', mix('#a4c484', '#ccd89c', next()), { gloss: 0.3 }));
  }
}

export { lumps };
