// The seal that has won a contest: it sits up and laughs, the medal around its neck. Its arms are pictures of their own: it cheers.

import { starCoin, view } from '../shapes/solids.mjs';
import { ball, egg, ground, laughingEye, tube } from '../shapes.mjs';

const SKIN = '#b4c2da', PALE = '#e6eef9', SPOT = '#7486b0', INK = '#2a1a2c', RIBBON = ['#f01430', '#ff5a4a'];
const head = [{ way: egg(128, 78, 30, 78, 60), colour: PALE }];
const on = ground(head);
const both = (part) => [-1, 1].flatMap((side) => part(side, (x) => 128 + side * x));

/** What it wears lies on its chest, below its chin. */
export const laughingSeal = (worn = []) => [
  // it sits on its tail
  ...both((_, at) => [tube([[at(8), 234, -20, 15], [at(42), 240, -16, 16], [at(78), 236, -18, 6]], SKIN, PALE, { flat: 0.6 })]),
  tube([[128, 120, 0, 48], [128, 168, 0, 62], [128, 200, 0, 52]], SKIN),
  tube([[128, 140, 12, 40], [128, 180, 18, 50], [128, 202, 14, 42]], PALE, PALE, { blend: 14 }),
  ...[[72, 190, 8], [82, 208, 6], [182, 196, 9], [176, 214, 5]].map(([x, y, r]) => ball(x, y, 0, r, SPOT, { paint: true })),
  ...worn,
  ...head,
  ...[[150, 34, 9], [168, 46, 6], [136, 30, 5]].map(([x, y, r]) => ball(x, y, 0, r, SPOT, { paint: true })),
  ...both((_, at) => [ball(at(56), 98, 0, 12, '#ff9aa8', { paint: true, soft: 5 })]),
  // it laughs with its whole face
  { way: egg(128, 118, 0, 22, 17), colour: '#7a1038', paint: true, gloss: 0.3 },
  { way: egg(128, 118, 0, 22, 17), colour: '#7a1038', dig: 12, gloss: 0.3 },
  ball(128, 130, on(128, 126) - 12, 11, '#ff6a82', { flat: 0.6 }),
  ...both((_, at) => [ball(at(17), 100, on(at(17), 100) - 5, 20, '#ffffff')]),
  ...both((_, at) => [[12, 102], [22, 106], [26, 97]].map(([x, y]) => ball(at(x), y, 0, 1.9, INK, { paint: true }))),
  tube([[120, 86, on(128, 88) + 10, 8], [136, 86, on(128, 88) + 10, 8]], INK, INK, { gloss: 1.8 }),
  ...both((_, at) => laughingEye([at(40), 72, on(at(40), 72) - 8, 17], PALE, INK, 0.24)),
];

const ribbon = both((side, at) => [tube([[at(54), 112, 40, 10], [at(36), 150, 62, 11], [at(6), 182, 70, 11]], RIBBON[side < 0 ? 1 : 0], RIBBON[0], { flat: 0.5, glow: 0.3 })]);
export const layers = { body: [...laughingSeal(ribbon), ...starCoin(view(128, 200, 38, -0.2, 0.1), 84)] };
