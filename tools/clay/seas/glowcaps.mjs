// Mushrooms of the deep, as high as houses: what light there is comes from them.
import { dice } from '../shapes/landscapes.mjs';
import { egg, mix, tube } from '../shapes.mjs';

export const size = [420, 460];
export const foot = [210, 436];
const next = dice(31);
/** Where they stand, how high and how wide they are, how they lean; the dark and the light of their caps. */
const those = [
  [292, 150, 74, 26, -20, '#3a4cb8', '#6ae8ff'],
  [96, 214, 62, -22, -14, '#7a38b0', '#ff9af0'],
  [196, 84, 104, 6, 0, '#2a6ac0', '#7af8ec'],
  [350, 286, 52, 16, 16, '#8a3aac', '#ffa0e8'],
  [50, 330, 40, -8, 20, '#2a6ac0', '#7af8ec'],
  [258, 342, 42, 8, 30, '#7a38b0', '#ff9af0'],
];
const mushroom = ([x, top, r, lean, z, dark, light]) => {
  const high = r * 0.62;
  return [
    tube([[x - lean, 450, z - 14, r * 0.24], [x - lean * 0.7, (top + 450) / 2, z - 14, r * 0.15], [x, top + high * 0.5, z - 14, r * 0.2]], '#5a68a8', '#a8c8e8', { groove: [4, 1.4] }),
    // light falls out of its gills
    { way: egg(x, top + high * 0.62, z - 4, r * 0.92, r * 0.2), colour: light, tip: '#ffffff', glow: 0.8, flat: 0.4 },
    { way: egg(x, top + high * 0.5, z, r, high), colour: dark, tip: mix(dark, light, 0.5), cut: [0, 1, top + high * 0.62], glow: 0.22 },
    ...Array.from({ length: 7 }, () => {
      const u = (next() - 0.5) * 1.5;
      const up = next() * (1 - Math.abs(u)) * 0.8 + 0.06;
      return { way: egg(x + u * r * 0.86, top + high * 0.5 - up * high * 0.8, 0, r * (0.06 + next() * 0.07), r * 0.07), paint: true, colour: light, glow: 0.9, soft: 2 };
    }),
  ];
};
export const lumps = [
  ...those.flatMap(mushroom),
  ...those.map(([x, top, r, , , , light]) => ({ halo: [x, top + r * 0.4, r * 1.9], colour: light, strength: 0.34 })),
];
export const scale = 0.85;
