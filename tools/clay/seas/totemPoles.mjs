// Carved poles of the tribes, with fires on their heads.
import { ball, egg, flame, mix, tooth, tube } from '../shapes.mjs';

export const size = [300, 440];
export const foot = [150, 414];
export const quality = 66;
const WOOD = '#a06c44';
const DARK = '#5c3830';
const RED = '#d8503c';
const TEAL = '#3c9c94';
const GOLD = '#f4c050';

/** A face as high as it is wide: brows, eyes, a nose or beak, and teeth. */
const face = (x, y, r, z, skin, brow, hasBeak) => [
  { spun: { from: [x, y - r, z], to: [x, y + r, z], wide: [[0, r * 0.92], [0.08, r], [0.92, r], [1, r * 0.92]] }, colour: skin, tip: mix(skin, DARK, 0.25), flat: 0.8 },
  ...[-1, 1].flatMap((s) => [
    { way: egg(x + s * r * 0.44, y - r * 0.22, z + r * 0.66, r * 0.3, r * 0.25), colour: '#fff0d0', flat: 0.5 },
    { way: [[x + s * r * 0.4, y - r * 0.18, 0, r * 0.12]], paint: true, colour: '#2c1a28' },
    tube([[x + s * r * 0.12, y - r * 0.38, z + r * 0.98, r * 0.13], [x + s * r * 0.5, y - r * 0.62, z + r * 0.88, r * 0.15], [x + s * r * 0.86, y - r * 0.46, z + r * 0.6, r * 0.1]], brow),
  ]),
  hasBeak
    ? tube([[x, y - r * 0.1, z + r * 1.02, r * 0.24], [x, y + r * 0.26, z + r * 1.3, r * 0.2], [x, y + r * 0.54, z + r * 1.2, r * 0.05]], GOLD, brow)
    : tube([[x, y - r * 0.16, z + r, r * 0.12], [x, y + r * 0.14, z + r * 1.06, r * 0.19]], brow),
  ...(hasBeak
    ? []
    : [
        { way: egg(x, y + r * 0.58, 0, r * 0.62, r * 0.22), paint: true, colour: '#3a1420' },
        ...[-0.42, -0.14, 0.14, 0.42].map((u) => tooth(x + u * r, y + r * 0.42, z + r * 0.9, r * 0.11, x + u * r, y + r * 0.68)),
      ]),
];
const fire = (x, y, r, z) => [
  tube([[x - r * 0.9, y, z + 8, r * 0.26], [x, y + r * 0.16, z + 16, r * 0.3], [x + r * 0.9, y, z + 8, r * 0.26]], GOLD, WOOD),
  ...[[-0.5, 0.8], [0.5, 0.86], [0, 1.4]].map(([u, long]) => ({ way: flame(x + u * r, y - r * 0.1, -Math.PI / 2 + u * 0.2, r * 1.7 * long, 0.3, r * 0.5, z + 4), colour: '#ff7a2c', tip: '#ffd860', glow: 1 })),
  { way: flame(x, y - r * 0.1, -Math.PI / 2, r * 1.3, 0.2, r * 0.26, z + 20), colour: '#fff0a8', tip: '#fffbe0', glow: 1 },
];
const wings = (x, y, r, z, colour) =>
  [-1, 1].flatMap((s) => [0, 1, 2].map((i) => tube([[x + s * r * 0.8, y + i * r * 0.3, z - 6, r * 0.2], [x + s * r * (1.9 - i * 0.25), y - r * 0.5 + i * r * 0.42, z - 10, r * 0.17], [x + s * r * (2.2 - i * 0.3), y - r * 0.66 + i * r * 0.5, z - 12, r * 0.07]], colour, GOLD)));

export const lumps = [
  { halo: [104, 56, 110], colour: '#ffb050', strength: 0.6 },
  { halo: [222, 170, 80], colour: '#ffb050', strength: 0.5 },
  ...fire(222, 192, 26, -20),
  ...face(222, 238, 36, -20, TEAL, GOLD, false),
  ...face(222, 312, 38, -20, RED, DARK, true),
  ...face(222, 390, 40, -20, WOOD, TEAL, false),
  ...fire(104, 92, 34, 0),
  ...wings(104, 168, 44, 0, TEAL),
  ...face(104, 144, 46, 0, RED, GOLD, true),
  ...face(104, 238, 48, 0, GOLD, RED, false),
  ...face(104, 336, 50, 0, TEAL, DARK, false),
  tube([[104, 380, 0, 50], [104, 440, 0, 54]], WOOD, DARK, { groove: [5, 2] }),
  ball(150, 428, 40, 1, DARK),
];
