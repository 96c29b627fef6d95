// The raised arm of the seal that has won a contest; its shoulder is at the lower edge.
import { tube } from '../shapes.mjs';

export const size = [128, 128];
export const layers = {
  body: [tube([[64, 108, 0, 17], [56, 74, 4, 27], [60, 38, 4, 25], [82, 16, 0, 10]], '#b4c2da', '#e6eef9', { flat: 0.7, gloss: 1.1 })],
};
