// The dragon king's palace: three roofs on a terrace, with light in it.
import { block, roof } from '../shapes/landscapes.mjs';
import { ball, line, tube } from '../shapes.mjs';

export const size = [470, 440];
export const mist = ['#b84a52', '#5c1c42', 0.4, 0.68];
const LOOK = { tile: '#6a5a78', light: '#8f7c8e', trim: '#c48a5c' };
const WALL = '#8a3a48';
const POST = '#a8503e';
const LIGHT = '#ffc060';
const STONE = '#8c6a70';
const X = 235;

function storey(top, foot, half, z, doors) {
  const lumps = [block(X - half, top, X + half, foot, z, WALL)];
  const wide = (half * 2) / doors;
  for (let i = 0; i < doors; i++) {
    const x = X - half + wide * (i + 0.5);
    const [w, up] = [wide * 0.3, top + (foot - top) * 0.36];
    lumps.push({ area: [[x - w, foot - 5], [x - w, up + w], [x - w * 0.6, up], [x + w * 0.6, up], [x + w, up + w], [x + w, foot - 5]], sharp: true, paint: true, colour: LIGHT, glow: 1, soft: 2 });
    lumps.push(tube([[x, up, z + 4, 1.3], [x, foot - 4, z + 4, 1.3]], WALL), tube([[x - w, (up + foot) / 2, z + 4, 1.2], [x + w, (up + foot) / 2, z + 4, 1.2]], WALL));
  }
  for (let i = 0; i <= doors; i++) {
    const x = X - half + wide * i;
    lumps.push(tube([[x, top, z + 6, 4.5], [x, foot, z + 6, 5]], POST, POST, { gloss: 0.5 }));
  }
  return lumps;
}
const rail = (y, half, z) => [
  tube([[X - half, y, z, 3], [X + half, y, z, 3]], LOOK.trim),
  ...Array.from({ length: 13 }, (_, i) => tube([[X - half + (half * i) / 6, y, z, 2.4], [X - half + (half * i) / 6, y + 14, z, 2.4]], LOOK.trim)),
];

export const lumps = [
  ...storey(66, 130, 46, -40, 3),
  ...roof(X, 34, -22, 20, 84, 44, 20, { ...LOOK, rows: 8 }),
  tube([[X - 24, 32, 0, 6], [X, 35, 0, 5], [X + 24, 32, 0, 6]], LOOK.trim),
  tube([[X, 30, 2, 7], [X, 20, 2, 4], [X, 12, 2, 2]], LOOK.trim),
  ball(X, 11, 3, 8, '#ffd890', { glow: 0.9 }),
  ...storey(150, 220, 82, -26, 5),
  ...rail(134, 62, -4),
  ...roof(X, 122, -6, 56, 138, 46, 24, { ...LOOK, rows: 12 }),
  ...storey(246, 338, 124, -12, 5),
  ...rail(226, 104, 12),
  ...roof(X, 212, 10, 96, 196, 54, 30, { ...LOOK, rows: 15 }),
  // the terrace and its steps
  block(X - 176, 336, X + 176, 392, -4, STONE),
  block(X - 184, 332, X + 184, 346, 4, LOOK.trim),
  block(X - 216, 390, X + 216, 450, 4, STONE),
  block(X - 224, 386, X + 224, 400, 12, LOOK.trim),
  ...[0, 1, 2, 3, 4, 5, 6, 7].map((i) => block(X - 36 - i * 3, 344 + i * 12, X + 36 + i * 3, 360 + i * 12, 14 + i * 3, '#b08a84')),
  ...[-1, 1].flatMap((s) => [tube([[X + s * 42, 340, 20, 7], [X + s * 68, 440, 46, 9]], LOOK.trim), ball(X + s * 42, 334, 24, 9, LOOK.trim)]),
  ...[-150, -110, -70, 70, 110, 150].map((dx) => line([[X + dx, 352], [X + dx, 384]], '#5c3a48', 1.4)),
];
