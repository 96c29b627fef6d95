// Corals that grow into tables, one above the other.
import { mix, oval, tube } from '../shapes.mjs';
export const size = [480, 420];
export const foot = [240, 392];
/** An uneven disc. */
const disc = (x, y, wide, high, lean, seed) => oval(0, 0, 1, 1).concat().flatMap((_, i) => [i, i + 0.5]).map((i) => {
  const a = (i * Math.PI) / 8;
  const far = 1 + Math.sin(a * 3 + seed) * 0.05 + Math.sin(a * 5 + seed * 2) * 0.045;
  const [dx, dy] = [Math.cos(a) * wide * far, Math.sin(a) * high * far];
  return [x + dx * Math.cos(lean) - dy * Math.sin(lean), y + dx * Math.sin(lean) + dy * Math.cos(lean)];
});
const plate = (x, y, z, wide, stem, lean = 0, tone = 0) => [
  tube([[stem[0], stem[1], z - 60, wide * 0.18], [(x + stem[0]) / 2, (y + stem[1]) / 2, z - 56, wide * 0.13], [x, y + wide * 0.12, z - 60, wide * 0.2]], '#75677c', '#8a7a8e', { blend: 8, rough: [20, 4, 3] }),
  { area: disc(x, y + wide * 0.1, wide * 0.95, wide * 0.16, lean, x), z: z - 12, round: 14, colour: '#7a6a80', rough: [34, 13, 3] },
  { area: disc(x, y, wide, wide * 0.19, lean, x), z, round: 9, colour: mix('#dccedc', '#bcaec2', tone), tip: '#faf0f4', rough: [34, 5, 6] },
  { area: disc(x - wide * 0.06, y - wide * 0.05, wide * 0.62, wide * 0.1, lean, x + 2), z: z + 5, round: 7, colour: mix('#e4d8e2', '#c6b8ca', tone), tip: '#f0e4ea', rough: [22, 4, 5], blend: 3 },
];
export const lumps = [
  ...plate(292, 66, -20, 92, [250, 250], 0.04, 0.6),
  ...plate(132, 122, -10, 108, [226, 300], -0.05, 0.4),
  ...plate(334, 168, 0, 122, [248, 330], 0.06, 0.3),
  ...plate(150, 238, 10, 126, [236, 372], -0.04, 0.15),
  tube([[240, 404, -10, 56], [240, 340, -10, 32], [238, 280, -14, 22]], '#6f6278', '#85778c', { blend: 10, rough: [26, 8, 5] }),
  ...plate(318, 292, 20, 104, [256, 392], 0.05, 0),
];
export const scale = 0.9;
