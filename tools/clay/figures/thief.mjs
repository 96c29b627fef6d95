// The thief: a desert fox on tiptoe, with more magic stones on his back than he can hold.
import { egg, eye, flame, lids, shifted, tooth } from '../shapes.mjs';

export const size = [418, 390];
const FUR = '#f2a03a', LIGHT = '#fff0d0', DEEP = '#c8641a', MASK = '#2a1c48', CLOTH = '#12a89a', SACK = '#c02a5e', GOLD = '#ffb400', PALE = '#ffe25a';
/** A magic stone: a long crystal beside a short one. */
const stone = (x, y, z, r) => [
  { way: [[x - r * 0.1, y + r * 0.8, z, r * 0.5], [x + r * 0.05, y - r * 0.3, z + r * 0.2, r * 0.62], [x + r * 0.2, y - r * 1.25, z, 1]], colour: '#7a2ad0', tip: '#d9a4ff', gloss: 2.2, groove: [5, 1.6] },
  { way: [[x + r * 0.45, y + r * 0.8, z + r * 0.2, r * 0.36], [x + r * 0.7, y, z + r * 0.3, r * 0.4], [x + r * 0.95, y - r * 0.6, z, 1]], colour: '#9a48ec', tip: '#f0d0ff', gloss: 2.2 },
];
const stripes = (xs) => xs.map(([x, y, x1, y1]) => ({ way: [[x, y, 0, 6], [(x + x1) / 2 - 3, (y + y1) / 2 + 6, 0, 6], [x1, y1, 0, 6]], colour: '#ffffff', paint: true }));
const SKULL = [
  // ears as big as sails
  { way: [[92, 104, 0, 20], [70, 62, 0, 23], [50, 16, -4, 2]], colour: FUR, tip: DEEP, flat: 0.6 }, { way: [[92, 98, 8, 10], [72, 62, 12, 14], [56, 28, 8, 1]], colour: '#e8607a', tip: '#ffb0a8', flat: 0.4, blend: 3 },
  { way: [[176, 104, 10, 26], [206, 52, 12, 30], [226, -8, 4, 2]], colour: FUR, tip: DEEP, flat: 0.6 }, { way: [[176, 94, 24, 13], [202, 52, 28, 19], [219, 8, 18, 1]], colour: '#e8607a', tip: '#ffb0a8', flat: 0.4, blend: 3 },
  ...[[192, 170, 20, 0.7], [196, 150, 20, 0.2], [184, 188, 20, 1.1]].map(([x, y, z, a], i) => ({ way: flame(x, y, a, 46, i % 2 ? 0.3 : -0.3, 15, z, 4), colour: FUR, tip: LIGHT, groove: [7, 1.4] })),
  { way: egg(138, 144, 14, 66, 56), colour: FUR },
  { way: [[182, 170, 30, 26]], colour: LIGHT, blend: 16 },
  // the mask
  { way: [[66, 128, 34, 14], [104, 138, 58, 27], [150, 134, 62, 30], [200, 122, 34, 12]], colour: MASK, tip: '#3c2a68', flat: 0.6, gloss: 0.8 },
  { way: flame(198, 122, 0.1, 54, 0.5, 11, 30, 2), colour: MASK, tip: '#5a4496' }, { way: flame(198, 126, 0.7, 46, -0.4, 10, 32, 2), colour: MASK, tip: '#5a4496' },
];
const SNOUT = [
  { way: [[118, 172, 46, 32], [76, 178, 54, 22], [44, 174, 56, 14]], colour: LIGHT, blend: 8 }, { way: [[112, 152, 70, 17], [74, 160, 72, 13], [44, 164, 68, 9]], colour: FUR, blend: 8 },
  { way: egg(32, 162, 72, 13, 10, 0.2), colour: '#1c1030', gloss: 2 },
];
const parts = {
  tail: [
    { way: [[214, 284, 0, 12], [250, 310, 4, 22], [296, 322, 8, 29], [336, 306, 8, 25], [362, 272, 4, 13], [370, 246, 0, 1]], colour: FUR, tip: FUR, groove: [15, 2] },
    { way: [[330, 310, 10, 25], [350, 290, 10, 19], [366, 262, 4, 10], [371, 244, 0, 1]], colour: LIGHT, blend: 4, groove: [11, 2] },
  ],
  sack: [
    ...[[262, 74, 0, 18], [298, 66, 4, 19], [330, 82, 0, 18], [280, 88, 12, 19], [316, 94, 14, 19], [246, 100, 8, 17], [344, 108, 6, 17], [298, 106, 22, 20]].flatMap((c) => stone(...c)),
    { way: [[272, 62, 26, 11], [280, 46, 26, 5], [282, 34, 26, 12]], colour: GOLD, tip: PALE, gloss: 1.7 }, { way: [[282, 30, 38, 6]], colour: '#e8183c', gloss: 2 },
    { way: egg(296, 204, 0, 80, 76), colour: SACK }, { way: [[294, 166, 0, 50], [300, 190, 6, 72]], colour: SACK, blend: 16 },
    { way: [[244, 116, 22, 13], [270, 130, 40, 14], [304, 134, 46, 14], [338, 124, 36, 13], [354, 108, 18, 10]], colour: '#e04a7c', tip: '#e04a7c', groove: [7, 1.4] },
    { way: [[238, 142, 40, 7], [262, 152, 66, 7], [300, 158, 80, 7], [336, 150, 66, 7], [356, 136, 40, 7]], colour: GOLD, tip: PALE, groove: [5, 1.4] },
    // a patch on an old hole
    { way: [[306, 214, 78, 20], [332, 208, 70, 20]], colour: '#8a3ac0', tip: '#a858e0', flat: 0.4 }, ...[[290, 204], [304, 192], [324, 188], [342, 194], [350, 212], [336, 226], [314, 234], [294, 226]].map(([x, y]) => ({ way: [[x, y, 86, 1.8], [x + (319 - x) * 0.3, y + (211 - y) * 0.3, 88, 1.8]], colour: LIGHT })),
  ],
  falling: [...stone(354, 330, 0, 17), ...stone(382, 186, 0, 15)],
  farLeg: [
    { way: [[206, 280, 0, 22], [238, 300, 0, 18], [232, 330, 0, 13]], colour: '#4a3078', tip: MASK }, { way: [[232, 336, 6, 12], [206, 344, 8, 13]], colour: DEEP, tip: FUR },
  ],
  farArm: [
    { way: [[134, 222, 0, 17], [94, 236, 4, 15], [62, 222, 8, 13]], colour: CLOTH, tip: '#2ad0b8' }, ...stone(36, 200, 4, 25), { way: [[54, 216, 16, 14]], colour: DEEP, tip: FUR }, ...[0, 1, 2].map((i) => ({ way: [[54 - i * 7, 210 + i * 6, 24, 6], [44 - i * 8, 200 + i * 7, 26, 5.5]], colour: FUR, blend: 1 })),
  ],
  body: [
    { way: [[150, 218, 0, 38], [184, 262, 6, 44]], colour: CLOTH }, ...stripes([[110, 234, 182, 192], [122, 258, 208, 208], [138, 282, 226, 234]]),
    { way: [[184, 282, 14, 42], [196, 290, 14, 38]], colour: '#4a3078', blend: 4 },
    { way: [[142, 280, 44, 5.5], [184, 268, 60, 6], [228, 252, 40, 5.5]], colour: '#7a4424' }, { way: [[178, 268, 66, 8]], colour: GOLD, tip: PALE, gloss: 1.8 },
  ],
  nearLeg: [
    { way: [[176, 296, 20, 26], [128, 296, 30, 22], [112, 326, 34, 14]], colour: '#5a3c92', tip: '#4a3078' }, { way: [[112, 334, 42, 14], [78, 342, 46, 15]], colour: FUR }, ...[0, 1, 2].map((i) => ({ way: [[76, 335 + i * 7, 56, 6], [66, 337 + i * 7, 56, 6]], colour: LIGHT, blend: 2 })),
  ],
  head: [
    ...SKULL,
    { way: [[146, 192, -20, 14], [110, 204, -20, 19], [74, 200, -20, 12]], colour: '#5a0820', gloss: 0.3 },
    ...SNOUT,
    { way: [[46, 186, 0, 3], [74, 198, 0, 7], [110, 202, 0, 10], [146, 190, 0, 7], [160, 174, 0, 2.5]], colour: '#5a0820', dig: 8, gloss: 0.3 },
    ...[[70, 191, 5, 12], [124, 194, 5.5, 13]].map(([x, y, r, l]) => tooth(x, y, 84, r, x, y + l)), { way: [[90, 195, 82, 6], [90, 199, 82, 5.5]], colour: GOLD, tip: PALE, gloss: 2 }, { way: [[104, 197, 82, 5.5], [104, 201, 82, 5]], colour: '#fffaf0' },
    ...eye(94, 132, 74, 17, { iris: '#38c46a', size: 0.58, look: [0.24, 0.08] }), ...eye(148, 130, 82, 22, { iris: '#38c46a', size: 0.56, look: [0.28, 0.08] }),
    // lids that are never quite open
    { way: [[76, 124, 90, 5], [94, 118, 96, 8], [112, 124, 92, 5]], colour: MASK, tip: '#3c2a68' }, { way: [[126, 122, 96, 5], [150, 112, 106, 10], [174, 120, 96, 5]], colour: MASK, tip: '#3c2a68' },
  ],
  jaw: [{ way: [[54, 198, 60, 4], [80, 211, 66, 8], [114, 215, 66, 11], [148, 200, 62, 7], [162, 180, 56, 3]], colour: LIGHT }, { way: flame(112, 218, 1.9, 26, 0.4, 10, 66, 2), colour: LIGHT, groove: [7, 1.2], blend: 3 }],
  // caught in the act
  gasp: [
    ...SKULL,
    { way: [[132, 206, -20, 16], [108, 216, -20, 28], [84, 210, -20, 18]], colour: '#5a0820', gloss: 0.3 },
    ...SNOUT,
    { way: [[76, 200, 0, 5], [106, 206, 0, 12], [134, 202, 0, 6]], colour: '#5a0820', dig: 8, gloss: 0.3 },
    ...[[70, 191, 5, 12], [124, 194, 5.5, 13]].map(([x, y, r, l]) => tooth(x, y, 84, r, x, y + l)), { way: [[90, 195, 82, 6], [90, 199, 82, 5.5]], colour: GOLD, tip: PALE, gloss: 2 },
    { way: [[70, 226, 60, 5], [88, 243, 66, 9], [116, 245, 66, 11], [140, 226, 62, 8], [143, 206, 56, 4]], colour: LIGHT },
    ...eye(92, 130, 74, 23, { iris: '#38c46a', size: 0.38, look: [0.04, 0.04] }), ...eye(150, 128, 82, 29, { iris: '#38c46a', size: 0.38, look: [0.04, 0.04] }),
    { way: [[68, 110, 90, 4], [88, 96, 96, 7], [110, 92, 92, 5]], colour: DEEP }, { way: [[128, 86, 96, 5], [154, 84, 106, 9], [184, 102, 96, 5]], colour: DEEP },
  ],
  // he laughs: ^ ^
  glad: [
    ...SKULL,
    { way: [[132, 206, -20, 16], [108, 216, -20, 28], [84, 210, -20, 18]], colour: '#5a0820', gloss: 0.3 }, { way: [[112, 226, 12, 13], [92, 224, 18, 11]], colour: '#e8607a', tip: '#ff9a9a', gloss: 1.4 },
    ...SNOUT,
    { way: [[76, 200, 0, 5], [106, 206, 0, 12], [134, 202, 0, 6]], colour: '#5a0820', dig: 8, gloss: 0.3 },
    ...[[70, 191, 5, 12], [124, 194, 5.5, 13]].map(([x, y, r, l]) => tooth(x, y, 84, r, x, y + l)), { way: [[90, 195, 82, 6], [90, 199, 82, 5.5]], colour: GOLD, tip: PALE, gloss: 2 }, { way: [[104, 197, 82, 5.5], [104, 201, 82, 5]], colour: '#fffaf0' },
    { way: [[70, 226, 60, 5], [88, 243, 66, 9], [116, 245, 66, 11], [140, 226, 62, 8], [147, 207, 56, 5], [154, 194, 56, 3]], colour: LIGHT },
    ...[[94, 132, 74, 18], [148, 130, 82, 23]].flatMap(([x, y, z, r]) => [
      { way: [[x, y, z, r]], colour: FUR, flat: 0.82 },
      { way: [[-0.72, 0.36, 0.72], [-0.4, -0.22, 0.94], [0, -0.46, 1], [0.4, -0.22, 0.94], [0.72, 0.36, 0.72]].map(([a, b, c]) => [x + a * r, y + b * r, z + c * r, r * 0.17]), colour: MASK },
    ]),
    { way: [[68, 108, 90, 4], [88, 96, 96, 7], [110, 98, 92, 5]], colour: DEEP }, { way: [[128, 94, 96, 5], [154, 88, 106, 9], [184, 100, 96, 5]], colour: DEEP },
  ],
  lid: [],
  arm: [
    { way: [[186, 222, 50, 21], [218, 248, 60, 18], [244, 212, 64, 15], [250, 184, 66, 13]], colour: CLOTH, tip: '#2ad0b8' },
    { way: [[248, 168, 74, 16]], colour: FUR }, ...[0, 1, 2].map((i) => ({ way: [[238, 158 + i * 9, 86, 6.5], [256, 156 + i * 9, 88, 6.5]], colour: FUR, tip: LIGHT, blend: 1 })),
  ],
};
parts.lid = lids(parts.head, '#4a3478', '#140a28');
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { body: [180, 280], tail: [214, 284, 'body'], sack: [250, 170, 'body'], falling: [300, 260], farLeg: [206, 280, 'body'], nearLeg: [176, 292, 'body'], farArm: [134, 222, 'body'], head: [150, 190, 'body'], jaw: [150, 186, 'head'], gasp: [150, 190, 'head'], glad: [150, 190, 'head'], lid: [0, 0, 'head'], arm: [186, 222, 'body'] } }, 12, 20);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, -5], tail: [0, 0, -8], sack: [0, 0, 4], farLeg: [0, 0, 22], nearLeg: [0, 0, -24], head: [0, 0, 3], jaw: [0, 1], farArm: [0, 0, 8] },
  hit: { body: [6, -10, 6], tail: [0, 0, -20], sack: [0, 0, -8], farLeg: [0, 0, -16], nearLeg: [0, 0, 16], head: [0, 0, 10], jaw: [0, 7, -4], farArm: [0, 0, 20], falling: [10, -16, 30] },
  win: { tail: [0, 0, -14], sack: [0, 0, 6], head: [0, 0, 6], jaw: [0, 4, -4], farArm: [0, 0, 26] },
  die: { body: [0, -14, 16], tail: [0, 0, 20], sack: [22, -10, 26], farLeg: [0, 0, -30], nearLeg: [0, 0, 30], head: [0, 0, 12], jaw: [0, 5, -4], farArm: [0, 0, 40], arm: [0, 0, -20], falling: [0, 20, 60] },
};
