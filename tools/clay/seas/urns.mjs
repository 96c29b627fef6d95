// Jars that held oil, half in the sand.
import { egg, line, tube, turned } from '../shapes.mjs';

export const size = [230, 160];
export const quality = 66;
export const mist = ['#8cd0bc', '#5c9894', 0.2, 0.34];
const jar = (x, foot, s, colour, light) => {
  const at = (dx, dy) => [x + dx * s, foot + dy * s];
  return [
    ...[-1, 1].map((side) => tube([[...at(side * 13, -92), 6, 3.6 * s], [...at(side * 27, -88), 6, 3.8 * s], [...at(side * 26, -68), 6, 3.6 * s]], light, colour, { gloss: 0.4 })),
    { spun: { from: [...at(0, -104), 0], to: [...at(0, 8), 0], wide: [[0, 16 * s], [0.05, 17 * s], [0.1, 11 * s], [0.22, 11 * s], [0.36, 28 * s], [0.55, 33 * s], [0.8, 24 * s], [1, 12 * s]] }, flat: 0.8, colour: light, tip: colour, gloss: 0.5 },
    { way: egg(...at(0, -103), 0, 12 * s, 3 * s), colour: '#4c4448', paint: true, soft: 1 },
    ...[-58, -50].map((dy) => line([[...at(-34, dy)], [...at(0, dy + 6)], [...at(34, dy)]], '#8c5c48', 1.6 * s, { soft: 1 })),
  ];
};
export const lumps = [
  ...jar(88, 142, 1.05, '#a4724c', '#d8a874'),
  ...turned(jar(160, 142, 0.84, '#94745c', '#ccac84'), 160, 142, 24),
  ...turned(jar(42, 146, 0.6, '#94745c', '#ccac84'), 42, 146, -20),
  // the sand that they lie in
  ...[[42, 146, 40, 10], [92, 144, 56, 13], [168, 145, 50, 12]].map(([x, y, w, h]) => ({ way: egg(x, y, 34, w, h), colour: '#ecd09c', tip: '#dcb880', flat: 0.5, blend: 6, gloss: 0.1 })),
];
