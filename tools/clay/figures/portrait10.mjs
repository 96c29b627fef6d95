// A young woman in a scarf as green as the lagoon, held by a pearl.

import { bust, head } from '../shapes/person.mjs';
import { ball, tube } from '../shapes.mjs';

const SKIN = '#e6a870', TEAL = '#14b89a', LIGHT = '#7af0c8', GOLD = '#ffb000';
export const layers = { body: [
  ...bust(SKIN, '#ff5a7a', '#ff5a7a'),
  ball(128, 104, -52, 88, TEAL),
  tube([[54, 120, -10, 28], [66, 184, -6, 34], [128, 214, 4, 34], [190, 184, -6, 34], [202, 120, -10, 28]], TEAL, TEAL, { blend: 8 }),
  ...head({ skin: SKIN, blush: '#ff7a6a', brow: '#3a1c14', iris: '#7a4a14', lashes: '#2a1414', eyes: 20, nose: 8, mouth: 'smile', thick: 4, ears: false }),
  // the folds of the scarf around her face
  tube([[128, 56, 44, 19], [84, 70, 34, 19], [62, 116, 16, 17], [70, 164, 16, 17], [104, 198, 26, 18], [146, 208, 28, 18]], LIGHT, TEAL, { blend: 4 }),
  tube([[128, 56, 44, 19], [172, 70, 34, 19], [194, 116, 16, 17], [186, 164, 16, 17], [158, 196, 28, 19], [104, 224, 26, 17], [70, 232, 10, 6]], LIGHT, TEAL, { blend: 4 }),
  ball(164, 198, 42, 14, GOLD, { gloss: 1.6 }), ball(164, 197, 50, 9.5, '#fffaf0', { gloss: 1.8 }),
] };
