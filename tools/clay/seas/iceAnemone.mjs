// Soft corals of cold water, like plumes; they sway.
import { mix, tube, wind } from '../shapes.mjs';

export const size = [170, 210];
export const mist = ['#6a9cd4', '#1f4c92', 0.3, 0.62];
const lumps = [];
for (const [x, long, lean, z] of [[84, 180, 0.05, 0], [60, 130, -0.3, 8], [112, 140, 0.28, 6], [40, 84, -0.5, 14], [130, 88, 0.5, 14]]) {
  const stem = wind(x, 212, -1.57 + lean * 0.6, long, 8, (t) => lean * 0.6 + Math.sin(t * 5 + x) * 0.25, { z, end: 0.4 });
  lumps.push(tube(stem, '#8c86c4', '#d4bce4', { gloss: 0.4 }));
  stem.forEach(([px, py, pz], i) => {
    if (i < 3) return;
    const t = i / 12;
    for (const s of [-1, 1]) lumps.push(tube(wind(px, py, -1.57 + s * (1.15 - t * 0.4), long * 0.24 * Math.sin(0.5 + t * 2.3), 5, () => -s * 0.9, { z: pz + 3, steps: 4, end: 0.5 }), mix('#9c90cc', '#d8b8e0', t), '#ecdcf4', { blend: 1, gloss: 0.4 }));
  });
}

export { lumps };
