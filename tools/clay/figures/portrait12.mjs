// A pearl diver with a cloud of curls and a flower.

import { bust, head } from '../shapes/person.mjs';
import { ball, ring, tube } from '../shapes.mjs';

const SKIN = '#6e3a1e', HAIR = '#3a1a20', CORAL = '#ff5a6a', GOLD = '#ffb000';
export const layers = { body: [
  ball(128, 98, -34, 92, HAIR),
  ...Array.from({ length: 15 }, (_, i) => { const a = 2.5 + (i / 14) * 4.42; return ball(128 + Math.cos(a) * 90, 102 + Math.sin(a) * 78, -14, 24, HAIR, { blend: 4 }); }),
  ...bust(SKIN, '#ffcc14', '#ffcc14'),
  tube([[92, 212, 0, 9], [128, 226, 8, 10], [164, 212, 0, 9]], '#ff8a1c'),
  ...head({ skin: SKIN, blush: '#c84a3a', brow: '#24100c', iris: '#5a2c0c', lashes: '#1c0a0a', eyes: 21, nose: 10, mouth: 'laugh', thick: 4 }),
  ...[[74, 84], [92, 66], [114, 56], [138, 55], [160, 62], [180, 82]].map(([x, y]) => ball(x, y, 26, 21, HAIR, { blend: 3 })),
  // the flower
  ...[0, 1, 2, 3, 4].map((i) => { const a = i * 1.2566 - 0.4; return ball(192 + Math.cos(a) * 19, 60 + Math.sin(a) * 19, 40, 14, CORAL, { flat: 0.6, gloss: 0.8 }); }),
  ball(192, 60, 48, 10, '#ffe24e'),
  ...[58, 198].map((x) => ({ way: ring(x, 164, 20, 13, 4.6), colour: GOLD, gloss: 1.7 })),
] };
