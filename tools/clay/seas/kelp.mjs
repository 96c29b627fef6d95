// Blades of kelp: sway.
import { dice } from '../shapes/landscapes.mjs';
import { tube } from '../shapes.mjs';
export const size = [170, 380];
export const foot = [85, 370];
const next = dice(12);
const blade = (x, high, r, z, phase) => {
  const way = Array.from({ length: 21 }, (_, i) => {
    const up = i / 20;
    return [x + Math.sin(up * 5 + phase) * 15 * (0.3 + up), 372 - up * high, z, Math.max(0.6, r * Math.sin(Math.PI * (0.14 + up * 0.86)) ** 0.75 * (0.88 + 0.12 * Math.sin(up * 24 + phase)))];
  });
  return [tube(way, '#98ac9e', '#e8f2e2', { flat: 0.32, blend: 1 }), tube(way.map(([a, b, c, w]) => [a, b, c + w * 0.42, 1.6]), '#a8bcac', '#f6fbf0', { blend: 2 })];
};
export const lumps = [[52, 250, -8], [112, 290, -6], [74, 345, 0], [98, 200, 5], [44, 160, 8], [124, 140, 10]].flatMap(([x, high, z]) => blade(x, high, 13, z, next() * 6));
export const scale = 0.7;
