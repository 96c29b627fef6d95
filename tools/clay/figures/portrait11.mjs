// A boy whose friend, a small octopus, sits on his head.

import { bust, head } from '../shapes/person.mjs';
import { ball, eye, line, tube } from '../shapes.mjs';

const SKIN = '#ffd6a8', HAIR = '#2a2048', VIOLET = '#9a4af0', LIGHT = '#e0b0ff';
export const layers = { body: [
  ...bust(SKIN, '#2fae3a', '#2fae3a', { wide: 0.9 }),
  tube([[92, 212, 0, 9], [128, 226, 8, 10], [164, 212, 0, 9]], '#a6f06a'),
  ball(128, 108, -12, 75, HAIR),
  ...head({ skin: SKIN, blush: '#ff8a78', brow: HAIR, iris: '#4a2810', eyes: 20, nose: 8, mouth: 'laugh', thick: 5 }),
  ...[[70, 96, 66, 124], [96, 74, 82, 100], [120, 70, 112, 94], [146, 70, 144, 94], [168, 76, 174, 100], [188, 96, 192, 124]].map(([x, y, tx, ty]) => tube([[x, y, 28, 19], [tx, ty, 34 - Math.abs(x - 128) * 0.3, 5]], HAIR, '#4a3a80', { blend: 3 })),
  // the octopus
  ...[[44, 92, -1], [78, 92, -1], [178, 92, 1], [212, 92, 1]].map(([x, y, side], i) => tube([[128 + side * 14, 58, 50, 15], [(128 + x) / 2 + side * 12, 58 + (i % 3 ? 8 : 0), i % 3 ? 64 : 40, 13], [x, y - 10, i % 3 ? 52 : 20, 10], [x + side * 2, y + 8, i % 3 ? 46 : 16, 8], [x + side * 14, y + 6, i % 3 ? 44 : 14, 5]], VIOLET, LIGHT, { blend: 3 })),
  tube([[128, 40, 52, 37], [128, 58, 56, 32]], VIOLET, VIOLET, { blend: 5 }),
  ...eye(114, 44, 80, 12, { look: [0, 0.1] }), ...eye(143, 44, 80, 12, { look: [0, 0.1] }),
  line([[120, 62, 0.6], [128, 67], [137, 62, 0.6]], '#3a1070', 2.6),
] };
