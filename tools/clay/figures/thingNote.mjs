// Music.
import { tube, turned } from '../shapes.mjs';

const VIOLET = ['#8a44f0', '#c08cff', { gloss: 1.7, glow: 0.2 }];
export const layers = { body: turned([
  ...[[96, 196], [206, 172]].flatMap(([x, y]) => [
    tube([[x - 4, y, 4, 15], [x - 4, 58 + (x < 150 ? 12 : -8), 4, 15]], ...VIOLET),
    tube([[x - 44, y + 10, 0, 32], [x - 20, y, 0, 33]], ...VIOLET),
  ]),
  tube([[92, 66, 8, 22], [202, 44, 8, 22]], ...VIOLET),
  tube([[94, 104, 6, 13], [200, 82, 6, 13]], ...VIOLET),
], 128, 128, 0, 0.98) };
