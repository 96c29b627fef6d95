// News: a megaphone.

import { cast, RED } from '../shapes/panes.mjs';
import { oval, ring } from '../shapes.mjs';

export const layers = {
  body: [
    ...cast([{ way: [[96, 168, -20, 15], [112, 232, -14, 16]] }, { way: [[34, 170, 0, 27], [50, 163, 0, 27]] }]),
    { spun: { from: [46, 166, 0], to: [188, 102, 10], wide: [[0, 28], [0.3, 34], [0.65, 56], [1, 88]] }, flat: 0.4, colour: RED[1], tip: RED[0], gloss: 1.4 },
    { area: oval(192, 100, 30, 84, -0.42), z: 44, round: 4, colour: '#a00c30', tip: '#6a0824' },
    ...cast([{ way: [[196, 98, 44, 19]] }]),
    { way: ring(192, 100, 50, 82, 13, 0.36, 1.15), colour: '#fff3cf', gloss: 1.5 },
  ],
};
