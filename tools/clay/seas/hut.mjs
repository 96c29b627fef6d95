// A house of the tribes on stilts, with a fire in it.

import { dice } from '../shapes/landscapes.mjs';
import { mix, tube } from '../shapes.mjs';

export const size = [270, 310];
export const quality = 66;
export const mist = ['#6cc49c', '#14645c', 0.3, 0.6];
const next = dice(3);
const X = 135;
const WOOD = '#8c7c54';
const DARK = '#5c5c44';
const STRAW = '#a49c5c';
const PALE = '#ccc084';
const lumps = [{ halo: [X, 172, 90], colour: '#ffe090', strength: 0.3 }];
for (const [x, lean, z] of [[70, -12, -10], [200, 12, -10], [98, -6, 10], [172, 6, 10]]) lumps.push(tube([[x, 200, z, 6.5], [x + lean, 320, z, 7.5]], WOOD, DARK, { gloss: 0.15, groove: [3, 1.5] }));
lumps.push(tube([[62, 270, -12, 4], [206, 226, -12, 4]], DARK), tube([[64, 226, -12, 4], [208, 270, -12, 4]], DARK));
for (let i = 0; i < 15; i++) {
  const u = -1 + i / 7;
  lumps.push(tube([[X + u * 66, 116, 30 * Math.sqrt(1 - u * u * 0.95) - 14, 6], [X + u * 66, 206, 30 * Math.sqrt(1 - u * u * 0.95) - 14, 6]], mix(WOOD, DARK, next() * 0.6), DARK, { gloss: 0.15 }));
}
lumps.push(
  { area: [[X - 20, 204], [X - 20, 156], [X, 142], [X + 20, 156], [X + 20, 204]], paint: true, soft: 2, colour: '#ffd478', glow: 1 },
  tube([[X - 23, 206, 22, 4], [X - 23, 156, 22, 4], [X, 138, 22, 4], [X + 23, 156, 22, 4], [X + 23, 206, 22, 4]], PALE, PALE, { gloss: 0.15 }),
  tube([[46, 208, 14, 8], [X, 212, 32, 8], [224, 208, 14, 8]], WOOD, WOOD, { gloss: 0.15 }),
);
// three layers of straw
for (const [top, foot, r0, r1, z] of [[84, 146, 62, 106, 8], [46, 104, 34, 80, 18], [14, 64, 10, 52, 28]]) {
  for (let i = 0; i <= 22; i++) {
    const u = -1 + i / 11;
    const long = foot + next() * 12 - Math.abs(u) ** 2 * 10;
    const high = 34 * Math.sqrt(Math.max(0, 1 - u * u)) + z - 20;
    lumps.push(tube([[X + u * r0, top, high - 6, 5], [X + u * (r0 + r1) * 0.52, (top + long) / 2, high, 6], [X + u * r1, long, high + 2, 3]], mix(STRAW, PALE, next() * 0.7), mix(STRAW, DARK, next() * 0.6), { gloss: 0.15, blend: 1 }));
  }
}
lumps.push(tube([[X, 20, 30, 9], [X + 2, 4, 30, 4]], PALE, PALE));
// a ladder
lumps.push(...[-11, 11].map((dx) => tube([[X + dx, 204, 44, 3], [X + dx * 1.5, 320, 60, 3.6]], PALE, WOOD, { gloss: 0.15 })), ...[0, 1, 2, 3, 4, 5, 6].map((i) => tube([[X - 12 - i * 0.7, 220 + i * 15, 48 + i * 2, 2.6], [X + 12 + i * 0.7, 220 + i * 15, 48 + i * 2, 2.6]], PALE, WOOD, { gloss: 0.15 })));

export { lumps };
