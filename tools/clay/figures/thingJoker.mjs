// A joker: he looks out of his card.

import { plate, sheet, view } from '../shapes/solids.mjs';
import { ball, tube } from '../shapes.mjs';

const to = view(128, 130, 112, -0.2, 0.1, 0.1);
const M = { gloss: 1.4, glow: 0.2, blend: 2 };
const horn = (s, colour, tip) => [
  tube([[128 + s * 12, 112, 20, 30], [128 + s * 46, 74, 24, 27], [128 + s * 80, 72, 24, 18], [128 + s * 96, 98, 24, 9]], colour, tip, M),
  ball(128 + s * 98, 114, 30, 16, '#ffc41c', { gloss: 1.7, glow: 0.25 }),
];
export const layers = { body: [
  plate(sheet(0.78, 1.03, 0.16, -0.14), to, -40, '#b85400', '#b85400', { round: 7 }),
  plate(sheet(0.78, 1.03, 0.16), to, -32, '#ffb000', '#ffdc3c', { round: 9, gloss: 1.5, glow: 0.3 }),
  plate(sheet(0.66, 0.91, 0.1), to, -27, '#ffffff', '#fff3cf', { round: 5, glow: 0.3 }),
  ball(128, 158, -6, 54, '#ffe0b0', { tip: '#ffe0b0', flat: 0.7, glow: 0.2 }),
  tube([[128, 112, 20, 30], [130, 66, 30, 26], [138, 36, 30, 10]], '#7a34d8', '#a86cf0', M),
  ball(140, 24, 36, 16, '#ffc41c', { gloss: 1.7, glow: 0.25 }),
  ...horn(-1, '#e8202c', '#ff5a4a'), ...horn(1, '#1e86e0', '#3cb0f8'),
  tube([[78, 132, 30, 11], [104, 122, 44, 12], [152, 122, 44, 12], [178, 132, 30, 11]], '#ffb000', '#ffe24e', { gloss: 1.6, glow: 0.25 }),
  ...[[108, 152], [148, 152]].flatMap(([x, y]) => [ball(x, y, 0, 10, '#2a1020', { paint: true, gloss: 1.6 }), ball(x - 3, y - 4, 0, 3.6, '#ffffff', { paint: true, glow: 1 })]),
  tube([[90, 172, 0, 4], [104, 188, 0, 8], [128, 194, 0, 10], [152, 188, 0, 8], [166, 172, 0, 4]], '#a80c24', '#a80c24', { paint: true }),
  tube([[104, 184, 0, 3], [128, 189, 0, 5], [152, 184, 0, 3]], '#ffffff', '#ffffff', { paint: true, glow: 0.7 }),
  ball(128, 170, 34, 12, '#f0283a', { gloss: 1.6, glow: 0.2 }),
] };
