// Chimneys of the deep; there is fire far down in them. Smoke may rise from their mouths (200, 106) and (96, 228).
import { moved, tube } from '../shapes.mjs';
export const size = [380, 480];
export const foot = [190, 448];
const more = { rough: [34, 13, 9, 34], blend: 12, flat: 0.8 };
const mouth = (x, y, r) => [
  { way: [[x - r * 0.5, y, 0, r * 0.42], [x + r * 0.5, y, 0, r * 0.42]], colour: '#ff9a4a', paint: true, glow: 0.9, soft: 5, gloss: 0 },
  { way: [[x - r * 0.3, y, 0, r * 0.2], [x + r * 0.3, y, 0, r * 0.2]], colour: '#ffdc90', paint: true, glow: 1, soft: 4, gloss: 0 },
];
const crack = (way) => ({ way: way.map(([x, y, r]) => [x, y, 0, r]), colour: '#e8703a', paint: true, glow: 0.8, soft: 3, gloss: 0 });
const all = [
  tube([[196, 410, -10, 104], [190, 320, -8, 70], [206, 230, 0, 48], [194, 140, 0, 40], [200, 72, 0, 32]], '#4c4a6a', '#77789a', more),
  tube([[96, 410, 6, 62], [104, 320, 6, 42], [92, 250, 8, 32], [96, 192, 8, 26]], '#4c4a6a', '#77789a', more),
  tube([[302, 412, 8, 56], [296, 350, 8, 36], [306, 300, 8, 26], [302, 268, 8, 20]], '#4c4a6a', '#77789a', more),
  ...mouth(200, 56, 30), ...mouth(96, 178, 24), ...mouth(302, 256, 17),
  crack([[206, 128, 1], [196, 156, 3.4], [208, 186, 2.6], [200, 220, 3.6], [212, 250, 1]]), crack([[92, 236, 1], [100, 262, 3], [90, 288, 1]]),
  { halo: [200, 50, 90], colour: '#ff8a4a', strength: 0.42 }, { halo: [96, 172, 70], colour: '#ff8a4a', strength: 0.36 },
];
export const lumps = moved(all, 0, 50);
export const scale = 0.8;
