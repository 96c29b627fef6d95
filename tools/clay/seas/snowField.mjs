// Snow on the ground of the glacier's sea, drifted into hills. Half the sea wide; its mirror image is the other half.

import { dice, hills } from '../shapes/landscapes.mjs';
import { mix } from '../shapes.mjs';

export const size = [810, 150];
export const bleed = 24;
export const quality = 60;
export const mist = ['#4c9cd4', '#12367a', 0.34, 0.8];
const next = dice(8);
const drifts = hills([[54, 14, 5, '#a4cce8', '#b4d8ee', 0.4], [66, 34, 8, '#b8daf0', '#c8e2f4', 2.1], [84, 58, 10, '#a8d0ea', '#c0def2', 4.0], [106, 84, 10, '#b8daf0', '#cce6f6', 5.5], [128, 112, 9, '#a8d0ea', '#c0def2', 1.2]]);
export const lumps = drifts.flatMap(({ crest, lumps }) => [
  ...lumps,
  // furrows of the wind
  ...Array.from({ length: 7 }, () => {
    const [x, long, down] = [next() * 780, 50 + next() * 90, 10 + next() * 14];
    return { way: [0, 0.33, 0.66, 1].map((t, i) => [x + long * t, crest(x + long * t) + down + i, 0, [1, 4, 4, 1][i]]), dig: 3, colour: mix('#9cc8e6', '#b0d4ec', next()), gloss: 0.1 };
  }),
]);
