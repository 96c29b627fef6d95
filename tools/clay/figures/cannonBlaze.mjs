// The Blaze Cannon: a furnace that grins, and burns on both sides.

import { around, band, both, breech, burning, fire, foot, lathe, METAL, mouth, X, Y } from '../shapes/greatCannons.mjs';
import { ball, tooth, tube } from '../shapes.mjs';

export { frames, size } from '../shapes/greatCannons.mjs';

const IRON = '#4a2a4a', LIGHT = '#7a4a6a', RED = '#e03018', HOT = '#ffe04a', GOLD = '#ffb000';
const eye = [
  tube([[X - 52, 196, 66, 5], [X - 34, 208, 70, 12], [X - 16, 218, 74, 8]], '#2a0c1c'),
  tube([[X - 47, 199, 76, 3], [X - 33, 208, 80, 8], [X - 19, 216, 82, 5]], HOT, '#fff6a0', { glow: 1 }),
  ball(X - 30, 209, 0, 3.6, '#8a1408', { paint: true, glow: 0.6 }),
];
export const layers = {
  base: [
    ...foot(92, [IRON, '#2a1428', GOLD]),
    ...around(8, 79, (x, y) => ball(x, y, -8, 9, RED, { gloss: 2 }), Math.PI / 8),
  ],
  fireLeft: burning([
    [[150, 370, 0, 24], [96, 366, 0, 29], [48, 334, 0, 22], [34, 294, 0, 13], [10, 266, 0, 1]],
    [[96, 340, 0, 16], [52, 290, 0, 17], [50, 254, 0, 11], [34, 228, 0, 1]],
    [[150, 320, 0, 34], [98, 286, 0, 36], [66, 230, 0, 27], [70, 178, 0, 17], [34, 124, 0, 1]],
    [[110, 240, 0, 20], [84, 196, 0, 16], [96, 160, 0, 10], [84, 130, 0, 1]],
    [[150, 240, 0, 34], [112, 190, 0, 31], [94, 138, 0, 22], [104, 90, 0, 13], [76, 40, 0, 1]],
  ], -44),
  fireRight: [],
  barrel: [
    lathe([...breech(71, 396), [290, 75], [240, 71], [196, 55], [160, 43], [110, 38], [64, 40], [40, 46]], 0, RED, { gloss: 1.3 }),
    band(346, 71, 9, IRON, LIGHT), band(158, 43, 10, GOLD, GOLD, METAL), band(104, 38, 7, IRON, LIGHT),
    // the brow, the eyes and the grin
    ...both([...eye, tube([[X - 62, 180, 50, 7], [X - 36, 190, 76, 11], [X - 8, 208, 84, 7]], IRON, LIGHT)]),
    tube([[X - 58, 252, 54, 6], [X - 40, 278, 64, 17], [X, 290, 70, 21], [X + 40, 278, 64, 17], [X + 58, 252, 54, 6]], '#2a0c1c', '#2a0c1c', { flat: 0.5 }),
    tube([[X - 52, 258, 62, 3], [X - 36, 279, 70, 11], [X, 290, 78, 15], [X + 36, 279, 70, 11], [X + 52, 258, 62, 3]], '#ff8a10', '#ff8a10', { glow: 1, flat: 0.4, gloss: 0 }),
    tube([[X - 30, 284, 0, 5], [X, 293, 0, 8], [X + 30, 284, 0, 5]], HOT, HOT, { paint: true, soft: 5, glow: 1, gloss: 0 }),
    ...[-44, -22, 0, 22, 44].map((x) => tube([[X + x, 262 + 10 - Math.abs(x) * 0.22 - 8, 78, 6], [X + x * 0.98, 308 - Math.abs(x) * 0.36, 80, 6]], IRON, LIGHT)),
    ...mouth(X, 38, 46, 46, 11, GOLD, { ...METAL, light: '#ff7a10' }),
    ...both([tooth(X - 47, 44, 44, 10, X - 72, 12, GOLD, '#ffe24e')]),
  ],
  lid: both([tube([[X - 50, 198, 84, 8], [X - 33, 208, 88, 13], [X - 17, 217, 90, 8]], RED, '#f04a28')]),
  shot: [
    { halo: [60, 60, 60], colour: '#ff7a14', strength: 2.2 },
    ...fire([[40, 66, 1.9, 84, -0.5, 18], [80, 66, 1.24, 84, 0.5, 18], [60, 66, 1.57, 116, 0.15, 24]]),
    ball(60, 52, 10, 31, '#ff7a14', { glow: 0.7 }), ball(60, 50, 0, 27, '#fff2a0', { paint: true, soft: 24, glow: 1 }),
  ],
};
layers.fireRight = both(layers.fireLeft).slice(layers.fireLeft.length);
/** Where each layer turns, and what it hangs on. */
export const joints = { base: [X, Y], barrel: [X, Y], fireLeft: [140, 270, 'barrel'], fireRight: [220, 270, 'barrel'], lid: [X, 208, 'barrel'], shot: [60, 60] };
/** Right, down, degrees clockwise, size of each layer at the end of a movement. */
export const poses = {
  idle: { fireLeft: [0, 0, 4, 1.04], fireRight: [0, 0, -4, 1.04] },
  fire: { barrel: [0, 30], fireLeft: [-6, 0, -12, 1.15], fireRight: [6, 0, 12, 1.15] },
};
