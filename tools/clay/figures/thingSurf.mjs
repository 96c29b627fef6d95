// A piece of a great wave that runs to the left: its crests roll up, and drops fly ahead. Stacked, they are a wall of water.
import { ball, mix, tube, wind } from '../shapes.mjs';

const DEEP = '#1c78d0';
const WATER = '#38acf0';
const LIGHT = '#a4e8ff';
const FOAM = '#ffffff';

/** A crest: a thick strand of water that ends in a roll. */
const crest = (y, r, long, z, part) => {
  const way = wind(286, y, Math.PI, long, r, (t) => (t < 0.44 ? 0.3 : -9 - 20 * (t - 0.44)), { z, rise: 26, end: 0.34, steps: 36, fat: 0.9 });
  return [
    tube(way, mix(DEEP, WATER, part), mix(LIGHT, FOAM, 0.75), { flat: 0.85, blend: 3, groove: [3, 2.4] }),
    // foam runs along its back
    tube(way.slice(9).map(([a, b, c, w]) => [a, b - w * 0.5, c + w * 0.62, w * 0.34]), LIGHT, FOAM, { blend: 6 }),
  ];
};

export const layers = {
  all: [
    tube([[290, 218, -40, 52], [206, 214, -34, 44], [150, 210, -30, 30]], DEEP, WATER),
    tube([[290, 128, -40, 60], [200, 124, -34, 50], [140, 120, -30, 34]], DEEP, WATER),
    tube([[290, 38, -40, 52], [206, 40, -34, 44], [150, 42, -30, 30]], mix(DEEP, WATER, 0.4), WATER),
    ...crest(30, 26, 380, -6, 0.9),
    ...crest(104, 32, 436, 8, 0.6),
    ...crest(186, 27, 392, 20, 0.3),
    ...[[22, 96, 9], [40, 60, 6], [14, 176, 7], [52, 236, 8], [30, 24, 6]].map(([x, y, r]) => ball(x, y, 30, r, '#e8faff')),
  ],
};
