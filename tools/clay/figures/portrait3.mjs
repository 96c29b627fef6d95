// An old sailor: a white beard, a knitted cap.

import { bust, head } from '../shapes/person.mjs';
import { ball, flame, lock, tube } from '../shapes.mjs';

const SKIN = '#f2a67a', BEARD = '#ffffff', SHADE = '#cfe2f6', BLUE = '#1e86e0';
export const layers = { body: [
  ...bust(SKIN, '#ffcc14', '#ffcc14'),
  ball(128, 106, -14, 74, SHADE),
  ...head({ skin: SKIN, blush: '#f0583c', brow: BEARD, iris: '#1e86e0', eyes: 18, nose: 16, mouth: 'none', thick: 9, angle: -2 }),
  // the beard, its locks over each other
  tube([[66, 132, 14, 13], [74, 172, 22, 26], [128, 196, 30, 34], [182, 172, 22, 26], [190, 132, 14, 13]], SHADE, SHADE, { blend: 4 }),
  ...[-0.9, 0.9, -0.5, 0.5, 0].map((a) => lock(128 + a * 54, 176 - Math.abs(a) * 14, Math.PI / 2 - a * 0.5, 74 - Math.abs(a) * 14, 21, a < 0 ? -0.7 : 0.7, 36 - Math.abs(a) * 14, BEARD, BEARD, { blend: 2 })),
  tube([[112, 176, 66, 5], [128, 181, 68, 6], [144, 176, 66, 5]], '#a01838', '#a01838', { gloss: 0.5 }),
  { way: flame(126, 160, Math.PI - 0.1, 62, -0.7, 13, 66, 26), colour: BEARD, blend: 2 }, { way: flame(130, 160, 0.1, 62, 0.7, 13, 66, 26), colour: BEARD, blend: 2 },
  // the cap
  tube([[82, 54, 4, 34], [128, 42, 14, 42], [174, 54, 4, 34]], BLUE, BLUE, { blend: 6, groove: [9, 3] }),
  tube([[62, 88, 12, 13], [92, 74, 46, 15], [128, 70, 58, 16], [164, 74, 46, 15], [194, 88, 12, 13]], '#1c3a9c', '#1c3a9c'),
  ball(128, 12, 12, 12, '#1c3a9c'),
] };
