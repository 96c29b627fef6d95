// A sunken pyramid; the light that the old ones stored in it still comes out of its door and its seams.

import { block, dice } from '../shapes/landscapes.mjs';
import { egg, line, mix, tube } from '../shapes.mjs';

export const size = [500, 420];
export const quality = 66;
export const mist = ['#84d4c8', '#3c94a0', 0.28, 0.48];
const next = dice(13);
const LIT = '#cca870';
const PALE = '#ecd09c';
const SHADE = '#9c8064';
const DARK = '#6c6460';
const TOP = 84;
const FOOT = 424;
/** Rows of stones. */
const ROWS = 17;
const ridge = (t) => 230 + 62 * t; // the edge between its two sides
const left = (t) => 230 - 222 * t;
const right = (t) => 230 + 262 * t;
const lumps = [{ halo: [230, 78, 76], colour: '#fff0b0', strength: 0.5 }];
for (let i = 1; i < ROWS; i++) {
  const [a, b] = [i / ROWS, (i + 1) / ROWS];
  const [y0, y1] = [TOP + (FOOT - TOP) * a, TOP + (FOOT - TOP) * b];
  const more = { sharp: true, z: i * 6, round: 3, flat: 1, gloss: 0.15 };
  lumps.push(
    { area: [[left(b), y0], [ridge(b), y0 + 2], [ridge(b), y1 + 6], [left(b), y1 + 3]], colour: mix(LIT, PALE, next() * 0.5), ...more },
    { area: [[ridge(b), y0 + 2], [right(b), y0 - 1], [right(b), y1 + 2], [ridge(b), y1 + 6]], colour: mix(SHADE, DARK, next() * 0.5), ...more },
  );
  for (let x = left(b) + 8 + next() * 18; x < right(b) - 6; x += 17 + next() * 13) lumps.push(line([[x, y0 + 4], [x, y1]], x < ridge(b) ? '#a08058' : '#5c5454', 0.9, { soft: 1 }));
  // blocks that fell out
  if (i > 2 && next() > 0.4) {
    const x = left(b) + next() * (ridge(b) - left(b) - 24);
    lumps.push({ area: [[x, y0], [x + 20, y0], [x + 20, y1], [x, y1]], sharp: true, round: 3, dig: 9, colour: '#9c7c58', gloss: 0 });
  }
}
// the point, of gold, above a seam of light
lumps.push(
  { area: [[196, 110], [262, 110], [256, 102], [204, 102]], sharp: true, z: 4, round: 2, colour: '#fff4c0', glow: 1 },
  { area: [[230, 50], [242, 100], [196, 98]], sharp: true, z: 8, round: 3, colour: '#f4d07c', gloss: 0.6, glow: 0.3 },
  { area: [[230, 50], [266, 97], [242, 100]], sharp: true, z: 8, round: 3, colour: '#b88c54', gloss: 0.4, glow: 0.2 },
);
// the door
const X = 170;
lumps.push(
  block(X - 52, 262, X + 52, 430, 104, LIT),
  block(X - 62, 250, X + 62, 269, 112, PALE),
  { area: [[X - 28, 430], [X - 21, 294], [X + 21, 294], [X + 28, 430]], sharp: true, paint: true, soft: 2, colour: '#ffac3c', glow: 1 },
  { area: [[X - 15, 430], [X - 10, 312], [X + 10, 312], [X + 15, 430]], paint: true, soft: 9, colour: '#ffe08c', glow: 1 },
  // the winged sun above it
  { way: egg(X, 281, 112, 8, 8), colour: '#ffe48c', glow: 0.6, flat: 0.5 },
  ...[-1, 1].flatMap((s) => [0, 1, 2].map((i) => tube([[X + s * 9, 278 + i * 3.4, 112, 3], [X + s * (45 - i * 8), 275 + i * 4.6, 112, 1.5]], PALE))),
  ...[0, 1, 2].map((i) => block(X - 40 - i * 8, 382 + i * 11, X + 40 + i * 8, 398 + i * 11, 116 + i * 5, PALE, { round: 3 })),
);

export { lumps };
