// Settings: a cogwheel.

import { cast, pane } from '../shapes/panes.mjs';
import { GOLD, ring } from '../shapes.mjs';

const STEEL = { colour: '#c4cff6', gloss: 1.7 };
export const layers = {
  body: [
    ...Array.from({ length: 8 }, (_, i) => {
      const a = (i * Math.PI) / 4 + 0.2;
      const at = (far, side) => [128 + Math.cos(a) * far - Math.sin(a) * side, 128 + Math.sin(a) * far + Math.cos(a) * side];
      return { area: pane([at(60, -34), at(122, -22), at(122, 22), at(60, 34)], 9), z: 0, round: 18, sharp: true, ...STEEL };
    }),
    { way: ring(128, 128, 2, 60, 32), flat: 0.7, blend: 6, ...STEEL },
    ...cast([{ way: ring(128, 128, 14, 42, 15), tip: GOLD.main }]),
  ],
};
