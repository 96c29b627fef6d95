// A column with a carved band that winds around it, broken off above.
import { mix, ring, tube } from '../shapes.mjs';
export const size = [180, 430];
export const foot = [90, 400];
const STONE = '#85849a';
const PALE = '#bcbccc';
const band = (from) => Array.from({ length: 7 }, (_, i) => { const a = -1.35 + (i / 6) * 2.7; return [90 + Math.sin(a) * 31, from - (i / 6) * 52, Math.cos(a) * 26 - 4, 7 - Math.abs(a) * 1.4]; });
export const lumps = [
  tube([[90, 70, 0, 27], [90, 200, 0, 29], [90, 360, 0, 31]], mix(STONE, PALE, 0.5), STONE, { rough: [40, 3, 2] }),
  tube([[72, 62, 0, 14], [92, 50, 0, 16], [106, 66, 0, 12]], mix(STONE, PALE, 0.6), PALE, { rough: [22, 7, 5], blend: 6 }),
  ...[350, 278, 206, 134].map((y) => tube(band(y), PALE, mix(PALE, '#ffffff', 0.25), { groove: [3, 1.4], blend: 1 })),
  ...Array.from({ length: 7 }, (_, i) => { const a = -1.2 + i * 0.4; return tube([[90 + Math.sin(a) * 36, 384, Math.cos(a) * 26, 12], [90 + Math.sin(a) * 45, 364, Math.cos(a) * 32, 7]], STONE, PALE, { blend: 1 }); }),
  { way: ring(90, 394, 0, 44, 12, 0.22), colour: STONE, tip: PALE },
  tube([[40, 410, 10, 15], [140, 410, 10, 15]], STONE, mix(STONE, PALE, 0.5)),
];
