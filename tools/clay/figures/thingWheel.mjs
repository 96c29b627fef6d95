// The wheel of fortune.
import { ball, GOLD, METAL, ring, tube } from '../shapes.mjs';

/** The middle of the wheel, and how far that reaches. */
const X = 128;
const Y = 140;
const R = 90;
const at = (a, r) => [X + Math.cos(a) * r, Y + Math.sin(a) * r];
const slice = (i) => {
  const from = (i * Math.PI) / 3 - 0.28;
  return { area: [[X, Y], ...[0, 0.25, 0.5, 0.75, 1].map((t) => at(from + (t * Math.PI) / 3, R + 6))], sharp: true, round: 1, paint: true, colour: ['#e8202c', '#fff3cf', '#2fae3a', '#e8202c', '#fff3cf', '#7a34d8'][i], glow: 0.25 };
};
export const layers = {
  body: [
    { area: ring(X, Y, 0, R + 8, 1).slice(0, -1), z: 0, round: 10, colour: '#fff3cf' },
    ...[0, 1, 2, 3, 4, 5].map(slice),
    { way: ring(X, Y, 10, R + 6, 19), colour: GOLD.main, ...METAL },
    ...Array.from({ length: 6 }, (_, i) => ball(...at((i * Math.PI) / 3 - 0.28, R + 6), 24, 10, '#ffffff', { glow: 0.7 })),
    ball(X, Y, 6, 27, GOLD.main, METAL),
    ball(X, Y, 24, 13, '#e8202c', { gloss: 2 }),
    tube([[128, 28, 44, 24], [128, 50, 44, 19], [128, 84, 40, 4]], '#e8202c', '#ff4a3c', { gloss: 1.6, glow: 0.2 }),
  ],
};
