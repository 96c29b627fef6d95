// A woman in a yellow rain hat.

import { bust, head } from '../shapes/person.mjs';
import { ball, tube } from '../shapes.mjs';

const SKIN = '#f6c08c', HAIR = '#2c1a38', YELLOW = '#ffcc14', DEEP = '#f5a010';
export const layers = { body: [
  ...bust(SKIN, YELLOW),
  tube([[84, 214, 0, 15], [128, 232, 10, 16], [172, 214, 0, 15]], DEEP, DEEP, { blend: 2 }),
  ball(128, 250, 14, 9, '#1e86e0', { gloss: 1.6 }),
  ball(128, 110, -22, 76, HAIR),
  tube([[62, 104, 0, 22], [54, 146, 2, 24], [68, 186, 0, 15]], HAIR, '#5a3a78', { blend: 3 }), tube([[194, 104, 0, 22], [202, 146, 2, 24], [188, 186, 0, 15]], HAIR, '#5a3a78', { blend: 3 }),
  ...head({ skin: SKIN, blush: '#ff8478', brow: HAIR, iris: '#5a2c10', lashes: HAIR, eyes: 19, nose: 7, mouth: 'laugh', thick: 3.4, ears: false }),
  tube([[150, 66, 46, 16], [108, 72, 48, 17], [76, 98, 28, 9]], HAIR, '#5a3a78', { blend: 3 }), tube([[142, 66, 44, 16], [172, 76, 36, 14], [186, 100, 22, 7]], HAIR, '#5a3a78', { blend: 3 }),
  // the hat: a dome and a wide brim
  tube([[104, 50, 10, 40], [128, 44, 16, 42], [152, 50, 10, 40]], YELLOW, YELLOW, { blend: 6 }),
  tube([[22, 112, -6, 12], [58, 84, 34, 15], [98, 70, 62, 16], [128, 67, 68, 16], [158, 70, 62, 16], [198, 84, 34, 15], [234, 112, -6, 12]], YELLOW, YELLOW, { blend: 2 }),
  tube([[74, 62, 36, 7], [100, 52, 56, 8], [128, 49, 62, 8], [156, 52, 56, 8], [182, 62, 36, 7]], '#1e86e0', '#1e86e0'),
] };
