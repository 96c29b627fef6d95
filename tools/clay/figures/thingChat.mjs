// A speech bubble: chat.
import { ball, turned } from '../shapes.mjs';

export const layers = {
  body: turned([
    { way: [[92, 170, -6, 34], [72, 208, -8, 20], [46, 240, -10, 4]], colour: '#fff3cf', tip: '#fff3cf', glow: 0.2 },
    { area: [[128, 22], [204, 32], [244, 72], [246, 124], [214, 174], [128, 192], [44, 174], [10, 124], [12, 72], [52, 32]], z: 0, round: 42, colour: '#fffaf0', tip: '#fff3cf', glow: 0.25 },
    ...[62, 128, 194].map((x) => ball(x, 108, 38, 25, '#1e86e0', { gloss: 1.6, glow: 0.15, flat: 0.8 })),
  ], 128, 128, -6, 0.98),
};
