// A phone.

import { BLUE, box, GREEN, RED, slab, VIOLET } from '../shapes/panes.mjs';
import { ball, turned } from '../shapes.mjs';

const app = (x, y, [colour, tip]) => ({ area: box(x - 18, y - 18, x + 18, y + 18, 9), z: 16, round: 8, sharp: true, colour: tip, tip: colour, glow: 0.2 });
export const phone = turned([
  ...slab(box(58, 10, 194, 242, 30), 0, [10, 6], { colour: '#ffffff', tip: '#dfe2fa', round: 12 }, '#8a8ad0'),
  { area: box(72, 34, 180, 206, 12), z: 10, round: 4, sharp: true, colour: '#2a1a6a', tip: '#3a2a9a', glow: 0.3 },
  ...[RED, ['#ffb000', '#ffe24e'], GREEN, VIOLET, BLUE, RED].map((colours, i) => app(i % 2 ? 150 : 102, 68 + 52 * Math.floor(i / 2), colours)),
  ball(126, 223, 8, 11, '#b4b8e8', { flat: 0.5 }),
], 128, 128, 10, 0.97);

export const layers = { body: phone };
