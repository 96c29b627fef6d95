// A star: points, and how well something was done.
import { GOLD, star, tube, turned } from '../shapes.mjs';

export const palettes = { gold: { dark: GOLD.dark, main: GOLD.light, light: GOLD.pale, glow: 0.35 } };
export const layers = ({ dark, main, light, glow }) => ({
  body: turned([
    ...[0, 1, 2, 3, 4].map((i) => {
      const a = (i * Math.PI * 2) / 5 - Math.PI / 2;
      return tube([[128, 136, 0, 64], [128 + Math.cos(a) * 98, 136 + Math.sin(a) * 98, 0, 21]], dark, dark, { flat: 0.3, glow });
    }),
    { area: star(128, 136, 104, 56), sharp: true, z: 16, round: 60, flat: 0.55, colour: light, tip: main, glow, gloss: 1.6 },
  ], 128, 128, 6, 1.04),
});
