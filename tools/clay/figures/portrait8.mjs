// The cook of the sea: a tall hat, a grand moustache.

import { bust, head } from '../shapes/person.mjs';
import { ball, flame, tube } from '../shapes.mjs';

const SKIN = '#eaa066', HAIR = '#4a2010', WHITE = '#ffffff', RED = '#e8202c';
export const layers = { body: [
  ...bust(SKIN, WHITE, WHITE, { wide: 1.06 }),
  tube([[88, 206, 4, 14], [128, 224, 16, 16], [168, 206, 4, 14]], RED, '#ff7a5a'), ball(128, 228, 30, 13, RED),
  tube([[124, 232, 20, 10], [108, 254, 18, 13]], RED, '#ff7a5a'), tube([[132, 232, 20, 10], [148, 254, 18, 13]], RED, '#ff7a5a'),
  ball(128, 106, -16, 73, HAIR),
  ...head({ skin: SKIN, blush: '#f0583c', brow: HAIR, iris: '#6a3a14', eyes: 18, nose: 17, mouth: 'laugh', thick: 7, wide: 1.16 }),
  { way: flame(126, 158, Math.PI + 0.1, 64, 0.75, 14, 66, 22), colour: HAIR, tip: '#a85a2c', blend: 2 }, { way: flame(130, 158, -0.1, 64, -0.75, 14, 66, 22), colour: HAIR, tip: '#a85a2c', blend: 2 },
  // the hat
  ...[[74, 46, 4, 30], [182, 46, 4, 30], [102, 37, 14, 33], [154, 37, 14, 33], [128, 40, 26, 36]].map(([x, y, z, r]) => ball(x, y, z, r, WHITE, { blend: 3 })),
  tube([[68, 82, 16, 17], [98, 74, 46, 19], [128, 72, 54, 19], [158, 74, 46, 19], [188, 82, 16, 17]], '#eaf4ff', '#eaf4ff'),
] };
