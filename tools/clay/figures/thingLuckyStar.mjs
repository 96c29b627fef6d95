// A star that shines: good luck.
import { GOLD, star, tube, turned } from '../shapes.mjs';

const spark = (x, y, r) => ({ area: Array.from({ length: 8 }, (_, i) => [x + Math.cos((i * Math.PI) / 4) * r * (i % 2 ? 0.36 : 1), y + Math.sin((i * Math.PI) / 4) * r * (i % 2 ? 0.36 : 1)]), z: 90, round: 12, sharp: true, colour: '#ffffff', glow: 1 });
export const layers = {
  body: [
    { halo: [128, 132, 127], colour: '#fff3a0', strength: 1.6 },
    ...turned([
      ...[0, 1, 2, 3, 4].map((i) => {
        const a = (i * Math.PI * 2) / 5 - Math.PI / 2;
        return tube([[128, 134, 0, 64], [128 + Math.cos(a) * 98, 134 + Math.sin(a) * 98, 0, 21]], GOLD.dark, GOLD.dark, { flat: 0.3, glow: 0.3 });
      }),
      { area: star(128, 134, 104, 56), sharp: true, z: 16, round: 60, flat: 0.55, colour: GOLD.pale, tip: GOLD.light, glow: 0.4, gloss: 1.6 },
    ], 128, 128, 9),
    spark(208, 46, 42), spark(40, 204, 30),
  ],
};
