// A glove that waves: there you are again.
import { ball, GOLD, tube, turned } from '../shapes.mjs';

const GLOVE = ['#f4ecf4', '#fffaf4', { gloss: 0.8 }];
const finger = (x, y, x1, y1, r) => tube([[x, y, 14, r], [(x + x1) / 2, (y + y1) / 2, 18, r + 1], [x1, y1, 14, r]], ...GLOVE);
const shake = (side, far) => tube([-0.5, 0, 0.5].map((a) => [128 + side * Math.cos(a) * far, 108 + Math.sin(a) * far * 0.9, -20, 7]), '#ffcc14', '#ffe24e', { glow: 0.5 });
export const layers = { body: turned([
  { area: [[78, 130], [100, 104], [160, 104], [184, 130], [180, 190], [156, 216], [104, 216], [82, 190]], z: 0, round: 40, colour: GLOVE[0], ...GLOVE[2] },
  finger(92, 128, 62, 50, 19), finger(118, 116, 108, 26, 20), finger(146, 116, 156, 30, 20), finger(168, 130, 196, 62, 18), finger(98, 186, 38, 146, 20),
  tube([[92, 218, 4, 22], [130, 224, 14, 23], [168, 218, 4, 22]], '#e8202c', '#ff3a34', { glow: 0.2, gloss: 1.4 }),
  ball(130, 224, 32, 11, GOLD.light, { gloss: 2, glow: 0.2 }),
  shake(-1, 116), shake(1, 116),
], 128, 128, 10, 0.98) };
