// Tasks: a scroll with three things to do.

import { box, GREEN, PAPER, RED, WOOD } from '../shapes/panes.mjs';
import { ball, tube, turned } from '../shapes.mjs';

const roll = (y) => [
  ...[20, 236].map((x) => ball(x, y, 4, 20, RED[0], { tip: RED[1], gloss: 1.6 })),
  tube([[42, y, 10, 25], [214, y, 10, 25]], PAPER[1], '#ffd488'),
];

export const layers = {
  body: turned([
    { area: box(44, 36, 212, 220, 6), z: 0, round: 6, sharp: true, colour: '#fff8e0', tip: '#ffe6ac' },
    ...[87, 128, 169].flatMap((y) => [ball(76, y, 6, 15, GREEN[0], { flat: 0.6 }), tube([[114, y, 4, 13], [184, y, 4, 13]], WOOD[1], '#b4682c', { flat: 0.6 })]),
    ...roll(40),
    ...roll(216),
  ], 128, 128, -8, 0.89),
};
