// The king of the jungle: swings in on his vine, and won't let go of the coin.
import { DULL, ruff, tuft } from '../shapes/fur.mjs';
import { leaf, vine } from '../shapes/vine.mjs';
import { ball, coin, egg, eye, laughingEye, lids, moved, shifted, tube } from '../shapes.mjs';

export const size = [440, 450];
const FUR = '#ff7410', RUST = '#b8360c', GLOW = '#ffb43c', FACE = '#ffdcae', CHEEK = '#7c2c30', SKIN = '#5c2434', PALM = '#a85a64';
const D = Math.PI / 2;
/** Long hair that hangs from an arm: the dark one behind it, the light one over it. */
const limb = (way, hair) => [
  ...hair.map(([x, y, a, long = 50]) => tuft(x, y, way[0][2] - 22, a, long, 15, RUST, FUR)),
  { way, colour: FUR, ...DULL },
  ...hair.map(([x, y, a, long = 50]) => tuft(x - Math.cos(a) * 20, y - Math.sin(a) * 20, way[1][2] + 16, a, long * 0.8, 13, FUR, GLOW)),
];
const foot = (x, y, side) => [
  ball(x, y - 12, 4, 30, FUR, DULL), tube([[x + side * 4, y + 6, 24, 17], [x + side * 24, y + 9, 28, 15]], SKIN),
  ...[0, 1, 2].map((i) => ball(x + side * (34 - i * 3), y - 2 + i * 10, 34, 8.4, PALM, { blend: 1 })),
];
const EYES = [[166, 158, 72, 26], [226, 156, 76, 31]];
const CHEEKS = [[262, 34, 58, 38], [124, 28, 54, 30]].map(([x, z, long, wide]) => ({ way: egg(x, 190, z, long, wide, D), colour: CHEEK, flat: 0.6, gloss: 0.5 }));
const parts = {
  // his fist is closed round a vine: the game draws it further up
  farArm: [
    ...limb([[262, 300, 0, 34], [322, 292, 6, 31], [358, 244, 10, 27], [360, 176, 14, 23], [366, 130, 16, 20]], [[300, 318, 1.5, 46], [330, 314, 1.2], [356, 290, 1, 54], [376, 256, 0.8, 54], [382, 214, 0.75, 46], [378, 176, 0.7, 34]]),
    vine([[382, 14, 34], [382, 60, 36], [382, 110, 40], [384, 160, 44], [390, 196, 44], [384, 226, 42]], '#8ee04a'), ...leaf(382, 30, -2.5, 50, 15, 40), ...leaf(382, 30, -0.6, 44, 15, 42), ...leaf(388, 200, 0.9, 36, 11, 48),
    ball(374, 106, 26, 29, SKIN), ...[0, 1, 2, 3].map((i) => tube([[404 - (i % 3), 82 + i * 16, 40, 9.5], [394, 81 + i * 16, 58, 10.5], [372 + i, 83 + i * 16, 60, 10]], SKIN, PALM, { blend: 1 })),
    tube([[350, 128, 40, 11], [352, 104, 60, 11.5], [366, 82, 72, 10.5]], SKIN, PALM, { blend: 1 }),
  ],
  body: [
    ...foot(152, 402, -1), ...foot(250, 402, 1),
    ...ruff(202, 322, -6, 72, 66, [-0.6, 3.74], 15, 46, 19, RUST, FUR),
    { way: egg(202, 322, 0, 80, 74, D), colour: FUR, ...DULL },
    { way: egg(192, 338, 0, 54, 48, D), colour: FACE, paint: true, soft: 6, gloss: 0.25 },
  ],
  head: [
    // hair that stands round the head, and the great cheeks
    ...ruff(202, 186, -14, 94, 78, [-0.7, 3.84], 19, 50, 20, RUST, FUR),
    ...ruff(202, 176, -4, 88, 74, [-0.5, 3.64], 17, 40, 17, FUR, GLOW),
    { way: egg(202, 176, 0, 98, 84), colour: FUR, ...DULL },
    ...CHEEKS,
    // face and muzzle
    ...EYES.map(([x, y, , r]) => ball(x, y + 4, 0, r * 1.5, FACE, { paint: true, soft: 3, gloss: 0.4 })),
    { way: egg(190, 216, 58, 68, 44), colour: FACE, blend: 8, gloss: 0.4 },
    ...[[176, 0.4], [196, -0.4]].map(([x, a]) => ({ way: egg(x, 190, 0, 7, 5, a), colour: SKIN, paint: true, gloss: 0 })),
    tube([[130, 208, 0, 6], [156, 224, 0, 16], [190, 230, 0, 22], [226, 222, 0, 16], [248, 202, 0, 6]], '#6a0a24', '#6a0a24', { dig: 12, gloss: 0.3 }),
    ...[150, 169, 188, 207, 226].map((x, i) => { const y = 214 + [0, 4, 5, 3, -2][i]; return tube([[x, y, 92, 9], [x, y + 8, 94, 8.4]], '#fffaf0', '#ffffff'); }),
    ...EYES.flatMap((it) => eye(...it, { iris: '#1c9c3c', size: 0.62, look: [-0.2, 0.1] })),
    tube([[134, 130, 80, 8], [160, 118, 98, 12], [192, 134, 104, 10]], RUST, RUST, DULL), tube([[264, 118, 84, 8], [232, 110, 104, 13], [200, 134, 106, 10]], RUST, RUST, DULL),
  ],
  jaw: [
    ...ruff(190, 256, 48, 42, 10, [0.3, 2.84], 7, 46, 16, FUR, GLOW),
    { way: [[134, 226, 76, 9], [158, 250, 88, 15], [190, 259, 92, 17], [224, 248, 88, 15], [248, 220, 76, 9]], colour: FACE, gloss: 0.5 },
  ],
  // the face of one who has been hit: his mouth falls open, his grin is gone
  gasp: [
    { way: egg(202, 172, 0, 92, 76), colour: FUR, ...DULL },
    ...EYES.map(([x, y, , r]) => ball(x, y, 0, r * 1.62, FACE, { paint: true, soft: 3, gloss: 0.4 })),
    { way: egg(190, 226, 58, 70, 50), colour: FACE, blend: 8, gloss: 0.4 },
    { way: egg(190, 262, 66, 46, 34), colour: FACE, blend: 14, gloss: 0.4 },
    ...[[176, 0.4], [196, -0.4]].map(([x, a]) => ({ way: egg(x, 198, 0, 7, 5, a), colour: SKIN, paint: true, gloss: 0 })),
    { way: egg(188, 250, 0, 32, 35), colour: '#6a0a24', tip: '#3c0416', dig: 16, gloss: 0.3 },
    tube([[174, 274, 92, 11], [202, 274, 92, 11]], '#ff6a7c', '#ff8a94', { flat: 0.5 }),
    ...[174, 190, 206].map((x, i) => tube([[x, 219 + [2, 0, 2][i], 96, 8], [x, 225 + [2, 0, 2][i], 98, 7.6]], '#fffaf0', '#ffffff')),
    ...EYES.flatMap(([x, y, z, r]) => eye(x, y - 4, z, r * 1.16, { iris: '#1c9c3c', size: 0.36, look: [-0.08, 0.04] })),
    tube([[126, 122, 80, 7], [146, 104, 98, 11], [176, 108, 104, 8]], RUST, RUST, DULL), tube([[270, 112, 84, 7], [240, 96, 104, 12], [208, 106, 106, 8]], RUST, RUST, DULL),
  ],
  lid: [],
  // he laughs: his eyes are squeezed, and his mouth is wide open
  glad: [
    { way: egg(202, 172, 0, 92, 76), colour: FUR, ...DULL }, ...CHEEKS,
    ...EYES.map(([x, y, , r]) => ball(x, y, 0, r * 1.62, FACE, { paint: true, soft: 3, gloss: 0.4 })),
    { way: egg(190, 222, 58, 72, 48), colour: FACE, blend: 8, gloss: 0.4 },
    tube([[128, 222, 50, 12], [150, 266, 60, 20], [190, 282, 66, 23], [230, 264, 60, 20], [254, 216, 50, 12]], FACE, FACE, { blend: 12, gloss: 0.4 }),
    ...[[176, 0.4], [196, -0.4]].map(([x, a]) => ({ way: egg(x, 190, 0, 7, 5, a), colour: SKIN, paint: true, gloss: 0 })),
    tube([[130, 212, 0, 5], [156, 238, 0, 22], [190, 248, 0, 29], [224, 236, 0, 22], [250, 206, 0, 5]], '#6a0a24', '#3c0416', { dig: 16, gloss: 0.3 }),
    tube([[170, 266, 88, 12], [210, 264, 88, 12]], '#ff6a7c', '#ff8a94', { flat: 0.5 }),
    ...[150, 169, 188, 207, 226].map((x, i) => { const y = 214 + [0, 4, 5, 3, -2][i]; return tube([[x, y, 92, 9], [x, y + 8, 94, 8.4]], '#fffaf0', '#ffffff'); }),
    ...EYES.flatMap((it) => laughingEye(it, FACE, '#4a1c14', 0.2)),
    tube([[128, 122, 80, 7], [148, 104, 98, 11], [178, 110, 104, 8]], RUST, RUST, DULL), tube([[268, 112, 84, 7], [240, 96, 104, 12], [208, 106, 106, 8]], RUST, RUST, DULL),
  ],
  crown: moved([
    ...[-76, 76, -40, 40, 0].flatMap((a, i) => leaf(200 + a * 0.72, 112 + Math.abs(a) * 0.12, ((a * 0.78 - 90) * Math.PI) / 180, 92 - Math.abs(a) * 0.2, 23, 10 + i * 7)),
    tube([[122, 122, 48, 11], [160, 104, 66, 13], [214, 100, 70, 13], [270, 116, 50, 11]], '#ffc81e', '#ffe04a', { gloss: 1.4 }),
    ...[0, 1, 2, 3, 4].map((i) => i * 1.257 - 1.4).map((a) => tube([[256, 104, 84, 7], [256 + Math.cos(a) * 24, 104 + Math.sin(a) * 24, 86, 15.5]], '#e8186c', '#ff8ac4', { flat: 0.6 })),
    ball(256, 104, 98, 9, '#ffe03a'),
  ], 0, -12),
  coin: coin(54, 232, 74, 46),
  arm: [
    ...limb([[140, 304, 24, 34], [94, 334, 40, 31], [58, 320, 50, 27], [48, 286, 56, 20]], [[128, 350, 1.4, 42], [100, 358, 1.6, 46], [70, 350, 1.9, 46], [44, 332, 2.3, 42]]),
    ball(52, 276, 84, 22, SKIN), ...[0, 1, 2, 3].map((i) => tube([[74 - i * 14, 268 + Math.abs(i - 1.5) * 2, 96, 8.6], [72 - i * 13, 250 + Math.abs(i - 1.5) * 2, 100, 7.6]], SKIN, PALM, { blend: 1 })),
  ],
};
parts.lid = lids(parts.head, '#f0b07c', SKIN);
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { body: [382, 60], farArm: [382, 60, 'body'], head: [200, 244, 'body'], jaw: [190, 214, 'head'], gasp: [200, 244, 'head'], lid: [0, 0, 'head'], glad: [200, 244, 'head'], crown: [200, 114, 'head'], coin: [54, 232, 'arm'], arm: [142, 302, 'body'] } }, 8, 8);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, 0, 5], head: [0, 0, -5], jaw: [0, 3], crown: [0, 0, 2], arm: [0, 0, 6] },
  hit: { body: [0, 0, -7], head: [0, 0, 9], jaw: [0, 11], crown: [0, -8, 8], arm: [0, 0, -14] },
  win: { body: [0, 0, 7], head: [0, -4, 6], crown: [0, -4, 4], arm: [-18, -8, 20] },
  die: { body: [0, 10, -10], head: [0, 0, 12], jaw: [0, 14], crown: [0, -2, 6], arm: [0, 0, -34] },
};
