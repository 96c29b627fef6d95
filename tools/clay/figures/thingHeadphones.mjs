// Help: somebody listens.

import { cast, VIOLET } from '../shapes/panes.mjs';
import { egg, tube, turned } from '../shapes.mjs';

const cup = (x, side) => [
  { way: egg(x - side * 22, 164, -4, 48, 24, 1.57), colour: '#3a1a78' },
  { way: egg(x, 164, 4, 54, 34, 1.57), colour: VIOLET[0], tip: VIOLET[0], gloss: 1.5 },
  { way: egg(x + side * 6, 164, 26, 28, 16, 1.57), colour: VIOLET[1], gloss: 1.5 },
];

export const layers = {
  body: turned([
    tube([[46, 150, -6, 14], [40, 96, -4, 15], [72, 42, -2, 17], [128, 24, 0, 18], [184, 42, -2, 17], [216, 96, -4, 15], [210, 150, -6, 14]], '#ffffff', '#d8ddf8', { gloss: 1.5 }),
    tube([[48, 200, -4, 9], [66, 232, -2, 9], [112, 236, 0, 9]], '#ffffff', '#d8ddf8'),
    ...cast([{ way: [[112, 236, 2, 14], [134, 234, 2, 14]] }]),
    ...cup(42, -1),
    ...cup(214, 1),
  ], 128, 128, 6, 0.95),
};
