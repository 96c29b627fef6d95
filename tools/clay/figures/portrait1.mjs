// A diver girl, goggles in her red hair.

import { bust, goggles, head } from '../shapes/person.mjs';
import { ball, tube } from '../shapes.mjs';

const SKIN = '#ffcfa4', HAIR = '#f0501c', LIGHT = '#ffa04a';
export const layers = { body: [
  ball(128, 104, -26, 80, HAIR),
  tube([[58, 100, -20, 24], [44, 150, -20, 26], [50, 196, -20, 20], [36, 222, -20, 5]], HAIR, LIGHT, { blend: 6, groove: [4, 2] }),
  tube([[198, 100, -20, 24], [212, 150, -20, 26], [206, 196, -20, 20], [220, 222, -20, 5]], HAIR, LIGHT, { blend: 6, groove: [4, 2] }),
  ...bust(SKIN, '#1e86e0', '#1e86e0'),
  tube([[92, 212, 0, 9], [128, 226, 8, 10], [164, 212, 0, 9]], '#ffcc14'),
  ...head({ skin: SKIN, blush: '#ff8a72', brow: '#b8360c', iris: '#1aa05a', lashes: '#6a1c10', eyes: 21, nose: 8, mouth: 'laugh', thick: 4 }),
  tube([[148, 48, 34, 20], [104, 56, 40, 22], [74, 84, 28, 16], [62, 116, 10, 4]], HAIR, LIGHT, { blend: 4, groove: [4, 2] }),
  tube([[140, 48, 34, 20], [172, 62, 34, 20], [190, 92, 20, 14], [196, 120, 6, 4]], HAIR, LIGHT, { blend: 4, groove: [4, 2] }),
  ...goggles(128, 50, 62, 25, '#ffcc14', '#7fe8ff', '#1c3c7a'),
] };
