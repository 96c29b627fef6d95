// A stepped temple that the jungle took back before the sea took both.

import { block, dice, leaf, moss } from '../shapes/landscapes.mjs';
import { line, mix, tube } from '../shapes.mjs';

export const size = [480, 400];
export const quality = 66;
export const mist = ['#6cc49c', '#14645c', 0.36, 0.62];
const next = dice(6);
const X = 240;
const STONE = '#7c9476';
const LIGHT = '#a4b48c';
const DARK = '#54705c';
const MOSS = ['#3a7c44', '#7cb454'];
const lumps = [];
const step = (i) => ({ half: 70 + i * 33, top: 118 + i * 48, z: i * 14 });
// the house on its top, with a comb of stone
lumps.push(
  block(X - 50, 62, X + 50, 124, -14, STONE),
  block(X - 60, 52, X + 60, 66, -6, LIGHT),
  ...[-36, -18, 0, 18, 36].map((dx) => block(X + dx - 7, 26 + Math.abs(dx) * 0.3, X + dx + 7, 56, -12, mix(STONE, LIGHT, next()))),
  { area: [[X - 15, 124], [X - 12, 80], [X + 12, 80], [X + 15, 124]], sharp: true, paint: true, colour: '#f4dc84', glow: 1, soft: 2 },
  block(X - 22, 72, X + 22, 81, 0, LIGHT),
);
for (let i = 0; i < 6; i++) {
  const { half, top, z } = step(i);
  lumps.push({ area: [[X - half + 5, top], [X + half - 5, top], [X + half + 6, top + 54], [X - half - 6, top + 54]], sharp: true, z, round: 6, flat: 0.9, colour: mix(STONE, DARK, i * 0.1), gloss: 0.2 });
  lumps.push(block(X - half - 2, top - 3, X + half + 2, top + 9, z + 5, LIGHT, { gloss: 0.2 }));
  // joints, and a pattern of steps
  for (let x = X - half + 14; x < X + half - 8; x += 26) lumps.push(line([[x, top + 12], [x + 1, top + 46]], DARK, 1, { soft: 1 }));
  lumps.push(line([[X - half, top + 28], [X + half, top + 28]], DARK, 1, { soft: 1 }));
}
// the stairs
for (let i = 0; i < 25; i++) lumps.push(block(X - 27 - i * 0.7, 119 + i * 12, X + 27 + i * 0.7, 134 + i * 12, 12 + i * 3.6, mix('#94a880', '#a8b890', next()), { round: 3 }));
for (const s of [-1, 1]) lumps.push(tube([[X + s * 33, 118, 14, 6], [X + s * 52, 420, 106, 9]], LIGHT, STONE, { gloss: 0.2 }));
for (let i = 0; i < 6; i++) {
  const { half, top, z } = step(i);
  for (const s of [-1, 1]) {
    const from = 0.5 + next() * 0.3;
    lumps.push(...moss([[X + s * half * from, top - 1, z + 10], [X + s * half * 1.01, top + 1, z + 10]], 7, i * 7 + s + 3, MOSS));
  }
}
lumps.push(...moss([[X - 60, 50, 0], [X - 10, 50, 0]], 6, 5, MOSS));
for (const [x, y, z] of [[X - 130, 258, 60], [X + 168, 300, 80], [X + 92, 164, 34], [X - 196, 352, 96]]) for (let i = 0; i < 6; i++) lumps.push(...leaf(x, y, z + i, -2.9 + i * 0.5, 34 + next() * 14, 7, MOSS[0], MOSS[1], { bend: i < 3 ? -0.5 : 0.5, rib: false }));

export { lumps };
