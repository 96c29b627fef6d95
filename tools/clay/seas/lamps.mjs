// Stalks with lights at their ends: sway.
import { dice } from '../shapes/landscapes.mjs';
import { tube, wind } from '../shapes.mjs';
export const size = [300, 360];
export const foot = [150, 336];
const next = dice(21);
const those = [[-0.7, 176], [-0.42, 240], [-0.04, 284], [0.3, 232], [0.66, 196], [0.98, 136], [-1, 112], [0.1, 128]];
const stalks = those.map(([a, long], i) => ({ way: wind(150 + a * 34, 342, -Math.PI / 2 + a * 0.8, long, 6.5, (t) => -a * 0.7 + Math.sin(t * 5 + i) * 0.9, { z: i * 2, end: 0.5 }), r: 11 + next() * 6 }));
export const lumps = [
  ...stalks.flatMap(({ way, r }) => {
    const [x, y, z] = way.at(-1);
    return [tube(way, '#3f4f88', '#6a9ac8'), { way: [[x, y - r * 0.5, z + 4, r]], colour: '#8af0e0', tip: '#d8fff4', glow: 0.45, blend: 2 }];
  }),
  ...stalks.map(({ way, r }) => ({ halo: [way.at(-1)[0], way.at(-1)[1] - r * 0.5, r * 3.4], colour: '#6af0e0', strength: 0.3 })),
];
