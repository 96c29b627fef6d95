// The trident of the god of the sea, thrown into the rock when he was last angry: it has not cooled down yet.
import { rock } from '../shapes/landscapes.mjs';
import { mix, moved, ring, tube, turned } from '../shapes.mjs';

export const size = [360, 600];
export const foot = [180, 570];
const BRONZE = '#7c8ca0';
const PALE = '#d4e4ec';
const ROCK = '#5c6484';
const RUNE = '#9af8ff';
const X = 180;
const prong = (s) => [
  tube([[X, 214, 4, 15], [X + s * 46, 200, 6, 15], [X + s * 74, 160, 6, 14], [X + s * 72, 96, 4, 12], [X + s * 76, 60, 2, 11]], BRONZE, PALE),
  { area: [[X + s * 76, 6], [X + s * 98, 74], [X + s * 80, 64], [X + s * 74, 74], [X + s * 56, 72]], sharp: true, z: 10, round: 8, colour: PALE, tip: BRONZE },
];
const weapon = [
  tube([[X, 560, 0, 15], [X, 380, 0, 14], [X, 220, 0, 14]], BRONZE, mix(BRONZE, PALE, 0.5)),
  ...prong(-1),
  ...prong(1),
  tube([[X, 224, 6, 16], [X, 120, 8, 13], [X, 66, 6, 12]], BRONZE, PALE),
  { area: [[X, -18], [X + 27, 72], [X + 9, 60], [X - 9, 60], [X - 27, 72]], sharp: true, z: 14, round: 9, colour: PALE, tip: BRONZE },
  { way: ring(X, 222, 26, 22, 8), colour: PALE, tip: BRONZE },
  { way: [[X, 222, 34, 14]], colour: RUNE, tip: '#ffffff', glow: 0.8 },
  ...[262, 300, 338, 376, 414].flatMap((y, i) => [
    { way: [[X - 5, y - 8, 0, 2.6], [X + 5, y, 0, 2.6], [X - 5, y + 8, 0, 2.6]], paint: true, colour: RUNE, glow: 1 },
    ...(i % 2 ? [tube([[X - 15, y + 19, 14, 5], [X + 15, y + 19, 14, 5]], PALE)] : []),
  ]),
];
const all = [
  { halo: [X + 26, 222, 130], colour: '#8aeaff', strength: 0.45 },
  ...turned(weapon, X, 500, 8),
  ...rock(96, 512, 30, 84, 46, ROCK, 5, '#8c98b4'),
  ...rock(272, 518, 34, 80, 40, ROCK, 9, '#8c98b4'),
  ...rock(184, 526, 50, 96, 42, ROCK, 14, '#9aa6c0'),
  // it split the stone
  { way: [[172, 488, 0, 5], [160, 506, 0, 3.4], [170, 522, 0, 3], [156, 544, 0, 1.5]], paint: true, colour: RUNE, glow: 1, soft: 2 },
  { way: [[196, 490, 0, 4], [214, 508, 0, 3], [208, 528, 0, 1.5]], paint: true, colour: RUNE, glow: 1, soft: 2 },
];
export const lumps = moved(all, 0, 40);
export const scale = 0.8;
