// Soft arms that sway.
import { dice } from '../shapes/landscapes.mjs';
import { tube, wind } from '../shapes.mjs';
export const size = [280, 200];
export const foot = [140, 178];
const next = dice(63);
export const lumps = [
  ...Array.from({ length: 34 }, (_, i) => {
    const a = -Math.PI / 2 + (((i * 13) % 34) / 33 - 0.5) * 1.9;
    const z = -14 + i;
    const way = wind(140 + Math.cos(a) * 34, 168 + Math.sin(a) * 14, a, 74 + next() * 40 - i * 0.9, 7.5, (t) => Math.sin(t * 4 + i) * 1.5, { z, end: 0.72 });
    return tube([...way.slice(0, -1), [...way.at(-1).slice(0, 3), 7]], '#b4a4b8', '#fff4f8', { blend: 1 });
  }),
  tube([[108, 176, 20, 14], [140, 178, 24, 18], [172, 176, 20, 14]], '#84748c', '#94849a', { blend: 6 }),
];
