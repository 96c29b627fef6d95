// Chimneys of the deep, with embers in their mouths.

import { dice } from '../shapes/landscapes.mjs';
import { egg, mix, tube } from '../shapes.mjs';

export const size = [200, 270];
export const mist = ['#7a2c42', '#2a0c2c', 0.3, 0.6];
const next = dice(9);
const chimney = (x, top, foot, r, lean, z) => {
  const at = (t) => [x + lean * (1 - t) ** 1.3, top + (foot - top) * t, z];
  const wide = (t) => r * (0.7 + 0.9 * t ** 1.5);
  const lumps = [tube([0, 0.15, 0.3, 0.5, 0.7, 0.85, 1].map((t) => [...at(t), wide(t) * (0.9 + next() * 0.2)]), '#7a4a50', '#4c2a42', { groove: [6, 3], flat: 0.8, gloss: 0.2 })];
  // crusts that ran down, and shelves
  for (let i = 0; i < 9; i++) {
    const t = 0.04 + next() * 0.7;
    const u = (next() - 0.5) * 1.7;
    const on = (t) => { const [a, b, c] = at(t); return [a + u * wide(t), b, c + 0.75 * wide(t) * Math.sqrt(Math.max(0, 1 - u * u))]; };
    lumps.push(tube([[...on(t), 4 + next() * 3], [...on(t + 0.1), 6 + next() * 3], [...on(t + 0.24), 2.5]], mix('#7a4a50', '#96645e', next()), '#5c3448', { blend: 4, gloss: 0.2 }));
  }
  const [mx, my] = [x + lean, top - r * 0.35];
  return [...lumps, { way: egg(mx, my, z + r * 0.5, r * 0.8, r * 0.3), colour: '#93605c', flat: 0.3, blend: 3, gloss: 0.2 }, { way: egg(mx, my, 0, r * 0.56, r * 0.17), colour: '#ff9a4a', paint: true, glow: 1, soft: 2 }];
};
export const lumps = [
  { halo: [112, 40, 40], colour: '#ff8a48', strength: 0.5 },
  { halo: [52, 120, 34], colour: '#ff8a48', strength: 0.4 },
  { halo: [164, 170, 28], colour: '#ff8a48', strength: 0.4 },
  ...chimney(106, 54, 290, 25, 6, 0),
  ...chimney(56, 132, 294, 20, -4, 14),
  ...chimney(156, 182, 296, 17, 8, 20),
];
