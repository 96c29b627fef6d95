// A boy with a snorkel, his mask on his curls.

import { bust, head } from '../shapes/person.mjs';
import { ball, line, tube } from '../shapes.mjs';

const SKIN = '#8e5028', HAIR = '#24120c', GREEN = '#2fae3a', ORANGE = '#ff7a2e';
const curls = [[66, 92], [70, 66], [86, 44], [110, 32], [136, 30], [160, 38], [180, 54], [190, 78], [192, 98]];
export const layers = { body: [
  ...bust(SKIN, ORANGE, ORANGE, { wide: 0.9 }),
  tube([[92, 212, 0, 8], [128, 226, 8, 9], [164, 212, 0, 8]], '#fff3cf'),
  ball(128, 100, -10, 74, HAIR),
  ...curls.map(([x, y]) => ball(x, y, 4, 19, HAIR, { blend: 2 })),
  ...head({ skin: SKIN, blush: '#c8563a', brow: HAIR, iris: '#3a1c08', eyes: 21, nose: 10, mouth: 'laugh', thick: 5 }),
  ...[[84, 70], [104, 60], [128, 56], [152, 60], [172, 70]].map(([x, y]) => ball(x, y, 40, 18, HAIR, { blend: 2 })),
  // the mask
  tube([[58, 74, 0, 8], [84, 58, 40, 9], [128, 50, 50, 9], [172, 58, 40, 9], [198, 74, 0, 8]], '#14602a'),
  tube([[96, 46, 58, 27], [128, 44, 62, 25], [160, 46, 58, 27]], GREEN, GREEN, { flat: 0.6, gloss: 1.4 }),
  tube([[98, 46, 68, 18], [128, 45, 72, 16], [158, 46, 68, 18]], '#7fe8ff', '#7fe8ff', { flat: 0.6, gloss: 2, glow: 0.25 }),
  line([[92, 50], [104, 36]], '#ffffff', 4, { glow: 0.9 }), line([[108, 50], [116, 40]], '#ffffff', 2.6, { glow: 0.9 }),
  // the snorkel
  tube([[170, 180, 50, 10], [204, 176, 44, 11], [218, 146, 34, 11], [220, 90, 28, 11], [222, 34, 26, 11]], ORANGE, '#ffd23a', { gloss: 1.4 }),
  tube([[222, 46, 28, 14], [222, 22, 27, 14]], '#ffffff'),
] };
