// Sponges like organ pipes.
import { pipe } from '../shapes/landscapes.mjs';
import { tube } from '../shapes.mjs';
export const size = [360, 400];
export const foot = [180, 372];
const SKIN = '#a99bae';
const RIM = '#f4e8ee';
const HOLLOW = '#5c4f74';
const one = (x, y, z, x1, y1, r) => pipe(x, y, z, x1, y1, r, SKIN, RIM, HOLLOW);
export const lumps = [
  ...one(170, 372, -20, 150, 52, 31), ...one(206, 372, -16, 244, 104, 29), ...one(136, 372, -10, 76, 138, 28),
  ...one(214, 376, -4, 306, 196, 25), ...one(178, 376, 4, 188, 170, 30), ...one(130, 380, 10, 112, 238, 26), ...one(216, 380, 14, 248, 262, 25), ...one(100, 382, 18, 50, 290, 20), ...one(170, 384, 22, 168, 300, 20),
  tube([[70, 392, 10, 22], [180, 396, 24, 34], [290, 392, 10, 20]], '#7a6a82', '#85768c', { blend: 10, rough: [24, 6, 5] }),
];
export const scale = 0.9;
