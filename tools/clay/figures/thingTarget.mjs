// Lock-on: an arrow in the middle of a target.
import { oval, tube } from '../shapes.mjs';

const disc = (r, z, colour, more) => ({ area: oval(114, 142, r, r * 0.98), z, round: 9, colour, ...more });
export const layers = { body: [
  disc(108, 0, '#e8202c', { tip: '#ff4a3c', gloss: 1.3 }), disc(78, 6, '#fffaf0'), disc(49, 12, '#e8202c', { gloss: 1.3 }), disc(20, 16, '#ffe24e', { glow: 0.4 }),
  tube([[116, 140, 30, 5], [134, 122, 36, 11], [196, 60, 48, 12]], '#ffb000', '#ffcc14', { gloss: 1.4 }),
  ...[1, -1].map((side) => ({ area: [[174, 82], [174, 82], [174 + (side > 0 ? 8 : -2), 82 + (side > 0 ? 2 : -8)], side > 0 ? [210, 90] : [166, 46], side > 0 ? [250, 50] : [206, 6], side > 0 ? [250, 50] : [206, 6], [212, 44], [212, 44]], z: 44, round: 8, colour: '#d8f0ff', tip: '#ffffff', gloss: 1.4, glow: 0.2 })),
  tube([[172, 84, 56, 7], [214, 42, 58, 7]], '#ffe24e', '#fff3cf'),
] };
