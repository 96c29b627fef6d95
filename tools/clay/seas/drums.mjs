// Drums of the tribes, left where the last feast was.
import { egg, line, tube, turned } from '../shapes.mjs';

export const size = [230, 170];
export const quality = 66;
export const mist = ['#5cb08c', '#2c7864', 0.26, 0.42];
const drum = (x, foot, r, high, skin) => {
  const top = foot - high;
  const lumps = [
    { spun: { from: [x, top, 0], to: [x, foot + r * 0.2, 0], wide: [[0, r], [0.3, r * 0.94], [0.6, r * 0.7], [1, r * 0.8]] }, flat: 0.8, colour: '#a8784c', tip: '#74583c', gloss: 0.25 },
    { way: egg(x, top, r * 0.5, r * 1.04, r * 0.3), colour: skin, flat: 0.3, gloss: 0.2 },
    tube(Array.from({ length: 9 }, (_, i) => [x + Math.cos((i / 8) * Math.PI) * r * 1.02, top + Math.sin((i / 8) * Math.PI) * r * 0.3, r * 0.4 + Math.sin((i / 8) * Math.PI) * r * 0.5, r * 0.09]), '#b46c44', '#b46c44', { gloss: 0.2 }),
  ];
  for (let i = 0; i < 8; i++) {
    const at = (u, t) => [x + u * r * (1 - t * 0.28), top + r * 0.3 * Math.sqrt(1 - u * u) + t * high * 0.6];
    const [u, v] = [-0.96 + i * 0.24, -0.84 + i * 0.24];
    lumps.push(line([[...at(u, 0)], [...at(v, 1)], [...at(Math.min(0.98, v + 0.12), 0)]], '#dcc48c', r * 0.045, { soft: 1 }));
  }
  return lumps;
};
export const lumps = [
  ...drum(84, 152, 44, 104, '#d8cca0'),
  ...drum(166, 156, 32, 62, '#ccc094'),
  ...turned([tube([[40, 150, 60, 4], [128, 150, 60, 4.6]], '#b49464', '#ccac74', { gloss: 0.2 }), { way: egg(132, 150, 60, 10, 8), colour: '#d8c898', gloss: 0.2 }], 84, 150, 8),
  ...[[50, 160, 44, 10], [120, 164, 60, 12], [186, 162, 40, 10]].map(([x, y, w, h]) => ({ way: egg(x, y, 44, w, h), colour: '#4c8c58', tip: '#3c7450', flat: 0.6, blend: 5, gloss: 0.1 })),
];
