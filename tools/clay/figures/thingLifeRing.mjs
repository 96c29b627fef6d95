// A life ring: relief for those who have run out of gold.
import { ring, turned } from '../shapes.mjs';

/** The middle of the ring. */
const X = 128;
const Y = 128;
/** From there to the middle of its rubber. */
const R = 82;
const slice = (i) => {
  const at = (a, r) => [X + Math.cos(a) * r, Y + Math.sin(a) * r];
  const from = (i * Math.PI) / 2 - 0.42;
  return { area: [at(from, 10), ...[0, 0.25, 0.5, 0.75, 1].map((t) => at(from + t * 0.84, 150)), at(from + 0.84, 10)], sharp: true, round: 1, paint: true, colour: '#e8202c', glow: 0.2, gloss: 1.4 };
};
export const layers = {
  body: turned([
    { way: ring(X, Y, 0, R, 40), colour: '#fffaf0', glow: 0.25, gloss: 1.4 },
    ...[0, 1, 2, 3].map(slice),
  ], 128, 128, 32),
};
