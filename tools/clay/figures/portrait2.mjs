// A young captain with a white cap.

import { bust, head } from '../shapes/person.mjs';
import { ball, tube } from '../shapes.mjs';

const SKIN = '#a8622c', HAIR = '#2a1410', GOLD = '#ffb000', NAVY = '#1c3a9c';
export const layers = { body: [
  ...bust(SKIN, NAVY, NAVY, { wide: 1.04 }),
  { area: [[94, 200], [94, 200], [162, 200], [162, 200], [128, 256], [128, 256]], z: 2, round: 4, colour: '#ffffff' },
  tube([[94, 204, 2, 10], [112, 232, 8, 12], [124, 258, 8, 12]], NAVY, '#3a6ae0'), tube([[162, 204, 2, 10], [144, 232, 8, 12], [132, 258, 8, 12]], NAVY, '#3a6ae0'),
  ...[54, 202].map((x) => tube([[x - 16, 224, 0, 9], [x + 16, 224, 0, 9]], GOLD, '#ffe24e', { gloss: 1.6 })),
  ball(128, 100, -16, 74, HAIR),
  ...head({ skin: SKIN, blush: '#e0704a', brow: HAIR, iris: '#4a2408', eyes: 20, nose: 11, mouth: 'smile', thick: 6 }),
  tube([[66, 92, 16, 9], [66, 116, 12, 6]], HAIR), tube([[190, 92, 16, 9], [190, 116, 12, 6]], HAIR),
  // the cap: its top, band, badge and peak
  tube([[60, 51, 6, 30], [128, 41, 20, 36], [196, 51, 6, 30]], '#ffffff', '#ffffff', { blend: 6 }),
  tube([[62, 82, 20, 14], [96, 74, 54, 15], [128, 72, 62, 15], [160, 74, 54, 15], [194, 82, 20, 14]], NAVY),
  tube([[70, 96, 34, 7], [100, 92, 66, 10], [128, 91, 74, 11], [156, 92, 66, 10], [186, 96, 34, 7]], '#1a1440', '#1a1440', { gloss: 2 }),
  ball(128, 62, 74, 17, GOLD, { gloss: 1.7, flat: 0.6 }), ball(128, 62, 80, 9, '#e8202c', { gloss: 1.7 }),
] };
