// An astronaut of the deep in a copper helmet.

import { head } from '../shapes/person.mjs';
import { ball, ring, tube, turned } from '../shapes.mjs';

const SKIN = '#ffd2ae', COPPER = '#d8682c', GOLD = '#ffb000';
export const layers = { body: [
  tube([[50, 252, -40, 40], [94, 234, -30, 38], [128, 232, -28, 36], [162, 234, -30, 38], [206, 252, -40, 40]], '#1e86e0', '#1e86e0'),
  // the helmet, with a window on each side and a valve
  ...[26, 230].flatMap((x) => [ball(x, 128, -10, 23, GOLD, { gloss: 1.5 }), ball(x + (x < 128 ? -6 : 6), 128, 6, 12, '#7fd8ff', { gloss: 2 })]),
  tube([[128, 32, -6, 19], [128, 20, -4, 14]], GOLD, '#ffe24e', { gloss: 1.6 }),
  ball(128, 120, -42, 102, COPPER, { gloss: 1.6 }),
  tube([[44, 204, 6, 13], [84, 222, 34, 15], [128, 228, 44, 16], [172, 222, 34, 15], [212, 204, 6, 13]], GOLD, '#ffe24e', { gloss: 1.6 }),
  ball(128, 122, 4, 80, '#1c4a9c', { flat: 0.4 }),
  ...turned(head({ skin: SKIN, blush: '#ff8a78', brow: '#c8801c', thick: 4, angle: -1, iris: '#1e86e0', eyes: 22, nose: 9, mouth: 'laugh', ears: false }), 128, 128, 0, 1),
  tube([[150, 62, 56, 12], [118, 62, 60, 15], [88, 80, 44, 11], [78, 98, 32, 3]], '#ffb83a', '#ffe89a', { blend: 3 }), tube([[136, 62, 56, 12], [164, 72, 48, 11], [180, 94, 32, 3]], '#ffb83a', '#ffe89a', { blend: 3 }),
  { way: ring(128, 124, 34, 80, 12), colour: GOLD, gloss: 1.7 },
  ...[0, 1, 2, 3, 4, 5, 6, 7].map((i) => ball(128 + Math.cos(i * 0.785 + 0.39) * 80, 124 + Math.sin(i * 0.785 + 0.39) * 80, 44, 6.5, '#ffe24e', { gloss: 1.6 })),
] };
