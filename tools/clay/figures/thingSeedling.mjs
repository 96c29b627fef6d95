// What grows: a seedling in its pot.
import { ball, tube } from '../shapes.mjs';

const LEAF = { gloss: 1.4, glow: 0.2, flat: 0.5 };
export const layers = { body: [
  { spun: { from: [128, 166, 0], to: [128, 250, 0], wide: [[0, 70], [1, 46]] }, sharp: true, colour: '#ff9a4c', tip: '#c8501c', flat: 0.7, gloss: 1.2 },
  tube([[62, 164, 10, 17], [128, 172, 40, 18], [194, 164, 10, 17]], '#ffb870', '#e8702c', { gloss: 1.3 }),
  ball(128, 150, 0, 30, '#7a3c18', { flat: 0.5 }),
  tube([[128, 156, 30, 11], [126, 118, 30, 10], [130, 86, 30, 9]], '#2f9a34', '#7ad84a', { gloss: 1.2 }),
  tube([[130, 96, 34, 8], [92, 62, 40, 32], [50, 40, 36, 28], [18, 34, 30, 3]], '#2fae3a', '#a6f06a', LEAF),
  tube([[130, 92, 34, 8], [168, 50, 40, 34], [208, 28, 36, 28], [242, 26, 30, 3]], '#2fae3a', '#b8f87a', LEAF),
] };
