// An open book with a fish in it: the fish list.
import { ball, egg, tube, turned } from '../shapes.mjs';

const page = (side, out, up, more) => ({ area: [[0, 58 - up], [0, 58 - up], [56, 38 - up], [out, 50 - up], [out, 50 - up], [out, 200 - up], [out, 200 - up], [56, 190 - up], [0, 214 - up], [0, 214 - up]].map(([x, y]) => [128 + side * x, y]), ...more });
export const layers = {
  body: turned([
    ...[-1, 1].map((side) => page(side, 122, -16, { z: -16, round: 14, colour: '#e8202c', tip: '#f0343a', glow: 0.15 })),
    tube([[128, 70, -10, 12], [128, 218, -10, 12]], '#c0142c'),
    ...[-1, 1].map((side) => page(side, 106, -2, { z: 0, round: 12, colour: '#e8c890', tip: '#fff3cf', glow: 0.3 })),
    ...[-1, 1].map((side) => page(side, 106, 8, { z: 6, round: 12, colour: '#f4dca8', tip: '#fffaf0', glow: 0.35 })),
    // the fish leaps out of it
    { area: [[150, 112], [196, 66], [216, 70], [210, 112], [216, 156], [196, 160]], z: 30, round: 16, colour: '#1e86e0', tip: '#7fd8ff', glow: 0.15 },
    { area: [[88, 84], [124, 44], [156, 58], [150, 92]], z: 26, round: 14, colour: '#1e86e0', tip: '#7fd8ff', glow: 0.15 },
    { way: egg(108, 112, 36, 70, 46), colour: '#2a94ee', tip: '#1e86e0', flat: 0.7, glow: 0.15, gloss: 1.6 },
    tube([[88, 148, 0, 18], [128, 150, 0, 16]], '#bff0ff', '#bff0ff', { paint: true, soft: 10 }),
    ball(72, 102, 58, 16, '#ffffff', { glow: 0.4 }),
    ball(69, 103, 0, 10, '#1a0a26', { paint: true, gloss: 1.6 }),
  ], 128, 128, -5, 0.98),
};
