// The hammer of the forge.
import { METAL, moved, tube, turned } from '../shapes.mjs';

const STEEL = { gloss: 1.9, glow: 0.15 };
const block = (x0, y0, x1, y1, z, round, colour, tip = colour, more = STEEL) => ({ area: [[x0, y0], [x1, y0], [x1, y1], [x0, y1]].flatMap((p) => [p, p]), z, round, colour, tip, ...more });
export const layers = { body: moved(turned([
  tube([[128, 70, 0, 20], [128, 180, 0, 21], [128, 262, 0, 24]], '#b0642c', '#8a4a1c', { gloss: 1.2 }),
  tube([[128, 232, 2, 27], [128, 262, 2, 28]], '#ffb000', '#ffcc14', METAL),
  block(50, 14, 206, 96, 4, 20, '#9ab4d4', '#dcecff'),
  block(26, 2, 76, 108, 14, 18, '#b8d0ec', '#f4faff'), block(180, 2, 230, 108, 14, 18, '#b8d0ec', '#f4faff'),
  block(104, 4, 152, 106, 16, 14, '#ffb000', '#ffcc14', METAL),
], 128, 128, 38, 0.84), -14, 11) };
