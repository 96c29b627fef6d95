// A pirate woman with an eye patch.

import { bust, head } from '../shapes/person.mjs';
import { ball, lock, ring, tube } from '../shapes.mjs';

const SKIN = '#d88a4c', HAIR = '#3a1430', SHINE = '#8a2c68', RED = '#e8202c', LIGHT = '#ff7a5a', GOLD = '#ffb000';
export const layers = { body: [
  ball(128, 106, -26, 78, HAIR),
  ...[[52, 112, 1.75, 1.2], [68, 126, 1.6, -1.2], [204, 112, 1.39, -1.2], [188, 126, 1.54, 1.2]].map(([x, y, a, wave]) => lock(x, y, a, 122, 23, wave, -12, HAIR, SHINE)),
  ...bust(SKIN, '#7a34d8', '#7a34d8'),
  { area: [[88, 202], [88, 202], [168, 202], [168, 202], [128, 262], [128, 262]], z: 2, round: 5, colour: '#fff3cf' },
  tube([[90, 204, 2, 8], [112, 234, 10, 10], [126, 262, 10, 10]], GOLD, '#ffe24e', { gloss: 1.5 }), tube([[166, 204, 2, 8], [144, 234, 10, 10], [130, 262, 10, 10]], GOLD, '#ffe24e', { gloss: 1.5 }),
  ...head({ skin: SKIN, blush: '#f0604a', brow: HAIR, iris: '#1a9a58', lashes: HAIR, eyes: 20, nose: 9, mouth: 'smile', thick: 5, eyeOff: 1 }),
  // the patch
  tube([[92, 84, 58, 4], [128, 98, 68, 4], [158, 116, 62, 4], [194, 140, 10, 4]], '#24122c'),
  ball(156, 121, 48, 24, '#24122c', { flat: 0.9, gloss: 1.3 }),
  // the scarf, its knot and ends at the side
  tube([[186, 84, -10, 14], [224, 92, -12, 15], [240, 122, -14, 7]], RED, LIGHT, { blend: 2 }), tube([[186, 84, -4, 13], [218, 70, -6, 15], [240, 66, -10, 7]], RED, LIGHT, { blend: 2 }),
  tube([[92, 58, 10, 38], [128, 46, 16, 42], [164, 58, 10, 38]], RED, RED, { blend: 6 }),
  tube([[60, 96, 8, 12], [88, 76, 44, 14], [128, 68, 58, 15], [168, 76, 44, 14], [196, 96, 8, 12]], RED, LIGHT, { blend: 2 }),
  ...[[92, 50], [128, 36], [164, 50], [110, 70], [146, 70]].map(([x, y]) => ball(x, y, 0, 7, '#ffffff', { paint: true })),
  ball(193, 88, 22, 13, LIGHT),
  { way: ring(60, 164, 20, 13, 4.6), colour: GOLD, gloss: 1.7 },
] };
