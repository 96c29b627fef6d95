// Dunes under water, with the ripples of the tide. Half the sea wide; its mirror image is the other half.

import { dice, hills } from '../shapes/landscapes.mjs';
import { mix } from '../shapes.mjs';

export const size = [810, 150];
export const bleed = 24;
export const quality = 60;
export const mist = ['#8cd0bc', '#1c6078', 0.16, 0.66];
const next = dice(18);
const beds = hills([[52, 16, 6, '#e0c088', '#d4b078', 0.2], [66, 34, 9, '#ecd09c', '#dcb880', 1.9], [86, 60, 11, '#dcb880', '#e4c48c', 3.8], [110, 90, 10, '#ecd09c', '#dcb880', 5.3]], { dark: '#a4845c' });
export const lumps = beds.flatMap(({ crest, lumps }, row) => [
  ...lumps,
  ...Array.from({ length: 16 + row * 4 }, () => {
    const [x, long, down] = [next() * 800 - 20, 40 + next() * 70, 8 + next() * (14 + row * 4)];
    return { way: [0, 0.25, 0.5, 0.75, 1].map((t, i) => [x + long * t, crest(x + long * t) + down + Math.sin(t * 6 + x) * 2, 0, [0.6, 2.6, 3.4, 2.6, 0.6][i]]), dig: 2.4, colour: mix('#c49c68', '#d0ac78', next()), gloss: 0.1 };
  }),
]);
