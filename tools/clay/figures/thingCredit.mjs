// Credit for a phone: the amount stands on the card.
import { box, cast, slab } from '../shapes/panes.mjs';
import { ring, turned } from '../shapes.mjs';

/** As beads on a field of 2 × 4. */
const SIGNS = {
  '¥': [[[0, 0], [1, 1.8], [2, 0]], [[1, 1.8], [1, 4]], [[0.2, 2.3], [1.8, 2.3]], [[0.2, 3.2], [1.8, 3.2]]],
  0: [ring(1, 2, 0, 0.95, 0, 2.05).map(([x, y]) => [x, y])],
  1: [[[0.4, 0.7], [1.1, 0], [1.1, 4]]],
  3: [[[0.2, 0.2], [1.2, 0], [1.8, 0.9], [0.8, 1.9]], [[0.8, 1.9], [1.9, 2.7], [1.3, 4], [0.1, 3.7]]],
  5: [[[1.8, 0], [0.3, 0]], [[0.3, 0], [0.2, 1.8]], [[0.2, 1.7], [1.5, 1.6], [1.9, 2.8], [1.2, 4], [0.1, 3.8]]],
};
const written = (words, unit) => {
  const wide = (words.length * 2.9 - 0.9) * unit;
  return [...words].flatMap((sign, i) => SIGNS[sign].map((way) => ({ way: way.map(([x, y]) => [128 - wide / 2 + (i * 2.9 + x) * unit, 134 - 2 * unit + y * unit, 16, unit * 0.42]) })));
};
export const palettes = {
  30: { cover: ['#2fae3a', '#9cec62'], side: '#14601e', words: '¥30', unit: 21 },
  50: { cover: ['#1e86e0', '#7fd0ff'], side: '#0e4a94', words: '¥50', unit: 21 },
  100: { cover: ['#7a34d8', '#c898ff'], side: '#451a8c', words: '¥100', unit: 17 },
};
export const layers = ({ cover: [main, light], side, words, unit }) => ({ body: turned([
  ...slab(box(12, 48, 240, 208, 24), 0, [5, 12], { colour: light, tip: main, gloss: 1.6, glow: 0.15, round: 12 }, side),
  ...cast(written(words, unit)),
], 128, 128, -7, 1) });
