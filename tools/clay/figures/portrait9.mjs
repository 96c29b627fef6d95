// A grandmother who knows every fish: silver hair, round spectacles.

import { bust, head } from '../shapes/person.mjs';
import { ball, ring, tube } from '../shapes.mjs';

const SKIN = '#9a5a30', HAIR = '#c4cfe4', LIGHT = '#ffffff', GOLD = '#ffb000', VIOLET = '#7a34d8';
export const layers = { body: [
  ...bust(SKIN, VIOLET, VIOLET),
  tube([[84, 212, 0, 15], [106, 234, 12, 16], [128, 250, 16, 16]], '#d8a8ff'), tube([[172, 212, 0, 15], [150, 234, 12, 16], [128, 250, 16, 16]], '#d8a8ff'),
  ...[-2, -1, 0, 1, 2].map((i) => ball(128 + i * 15, 216 - i * i * 2.4, 22 - i * i * 2, 8.5, '#fffaf0', { gloss: 1.8 })),
  ball(128, 32, -4, 28, HAIR, { groove: [5, 3] }),
  ball(128, 100, -16, 78, HAIR),
  ...head({ skin: SKIN, blush: '#e0624a', brow: LIGHT, iris: '#4a2408', eyes: 19, nose: 11, mouth: 'laugh', thick: 5, wide: 1.08 }),
  tube([[128, 46, 34, 18], [96, 56, 40, 22], [68, 88, 22, 18], [60, 116, 6, 8]], HAIR, LIGHT, { blend: 4, groove: [5, 3] }), tube([[128, 46, 34, 18], [160, 56, 40, 22], [188, 88, 22, 18], [196, 116, 6, 8]], HAIR, LIGHT, { blend: 4, groove: [5, 3] }),
  ...[100, 156].map((x) => ({ way: ring(x, 123, 66, 25, 4.4), colour: GOLD, gloss: 1.6 })),
  tube([[122, 120, 70, 4], [128, 117, 72, 4], [134, 120, 70, 4]], GOLD),
  ...[61, 195].map((x) => ball(x, 152, 10, 8, '#18b4f0', { gloss: 2 })),
] };
