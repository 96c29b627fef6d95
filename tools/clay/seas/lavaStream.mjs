// A stream of lava between its banks, with crusts that drift on it.

import { dice } from '../shapes/landscapes.mjs';
import { along, egg, mix, tube } from '../shapes.mjs';

export const size = [330, 130];
export const mist = ['#8c3448', '#3a0c28', 0.2, 0.45];
const next = dice(41);
const way = [[196, 12, 0, 4], [226, 24, 0, 7], [186, 40, 0, 11], [118, 56, 0, 16], [146, 84, 0, 23], [214, 112, 0, 32], [206, 150, 0, 40]];
const beads = along(way);
const banks = [];
for (const s of [-1, 1]) {
  let left = 0;
  beads.forEach(([x, y, , r], i) => {
    const before = beads[Math.max(0, i - 1)];
    left -= Math.hypot(x - before[0], y - before[1]);
    if (left > 0) return;
    const w = (4 + r * 0.62) * (0.55 + next() * 0.9);
    left = w * 0.95;
    banks.push({ way: egg(x + s * (r * 1.35 + w * 1.1 + next() * 4), y + (next() - 0.5) * 9, 2 + y * 0.1, w * 1.5, w * 0.7, (next() - 0.5) * 0.5), colour: mix('#43203a', '#6a3c4c', next()), flat: 0.55, blend: 3, gloss: 0.15, groove: [5, 1.4] });
  });
}
const wider = (by) => way.map(([x, y, z, r]) => [x, y, z, r * by]);
export const lumps = [
  tube(wider(1.5), '#a8342e', '#8c2428', { flat: 0.05, glow: 0.7, gloss: 0 }),
  { way: wider(1.25), colour: '#f0683a', tip: '#d84c30', paint: true, glow: 1, soft: 6 },
  { way: wider(0.6), colour: '#ffac5c', tip: '#f88444', paint: true, glow: 1, soft: 8 },
  ...[[128, 60, 7], [150, 76, 8], [134, 88, 7], [196, 96, 11], [170, 104, 8], [226, 118, 13], [190, 124, 10], [216, 28, 3], [170, 44, 5]].map(([x, y, r]) => ({ way: egg(x, y, 0, r * 1.3, r * 0.5, next() - 0.5), colour: '#7a3038', flat: 0.4, gloss: 0.2 })),
  ...banks,
];
