// The key of life, which the desert queen has worn: gold around a turquoise.
import { ball, ring, tube } from '../shapes.mjs';

const METAL = ['#ffb014', '#ffe97a', { gloss: 2, glow: 0.18 }];
export const layers = {
  body: [
    { way: ring(128, 74, 0, 46, 17), colour: '#ffc638', gloss: 2, glow: 0.18 },
    tube([[128, 132, 0, 16], [128, 190, 2, 17], [128, 236, 0, 21]], ...METAL),
    tube([[52, 144, 0, 20], [90, 142, 4, 15], [166, 142, 4, 15], [204, 144, 0, 20]], ...METAL),
    ball(128, 142, 18, 22, '#10c4c0', { tip: '#84fff0', gloss: 2.2, glow: 0.25 }),
  ],
};
