// A castle that nobody built: towers of ice around a cave with light in it.

import { dice, prism } from '../shapes/landscapes.mjs';
import { egg, mix } from '../shapes.mjs';

export const size = [470, 430];
export const quality = 66;
export const mist = ['#6ab8e4', '#2860ac', 0.4, 0.6];
const next = dice(7);
const lumps = [{ halo: [236, 250, 190], colour: '#c8f8ff', strength: 0.35 }];
const tower = (x, r, top, lean, z) => {
  const t = next() * 0.3;
  lumps.push(...prism(x, 445, r, x + lean, top, z, [mix('#c4ecfa', '#a4daf2', t), mix('#84c2e6', '#70b2dc', t), mix('#5494cc', '#4884c0', t)]));
};
for (const one of [[236, 38, 14, 4, 0], [176, 32, 76, -12, 3], [296, 33, 62, 14, 3], [122, 28, 128, -20, 6], [352, 29, 140, 20, 6], [206, 24, 120, -6, 9], [268, 23, 138, 6, 9], [78, 26, 212, -30, 12], [398, 26, 226, 30, 12], [148, 24, 208, -16, 15], [326, 25, 216, 14, 15], [44, 20, 300, -26, 18], [430, 20, 306, 24, 18]]) tower(...one);
// the cave
const cave = [[176, 440], [178, 360], [200, 300], [236, 262], [270, 300], [294, 356], [298, 440]];
lumps.push(
  { area: cave, sharp: true, paint: true, soft: 3, colour: '#2c6cb4', glow: 0.8 },
  { area: cave.map(([x, y]) => [236 + (x - 236) * 0.72, 440 + (y - 440) * 0.8]), paint: true, soft: 10, colour: '#8ee4f6', glow: 1 },
  { area: cave.map(([x, y]) => [236 + (x - 236) * 0.36, 440 + (y - 440) * 0.56]), paint: true, soft: 12, colour: '#e4feff', glow: 1 },
);
for (const one of [[156, 19, 262, -10, 24], [316, 19, 256, 10, 24], [112, 19, 308, -16, 26], [362, 19, 318, 16, 26], [72, 16, 350, -18, 28], [404, 16, 356, 18, 28]]) tower(...one);
lumps.push(...[[70, 426, 90, 24], [170, 434, 50, 18], [400, 426, 92, 24], [310, 434, 50, 18], [236, 440, 80, 12]].map(([x, y, w, h]) => ({ way: egg(x, y, 34, w, h), colour: '#e8f6fc', flat: 0.5, blend: 6, gloss: 0.2 })));

export { lumps };
