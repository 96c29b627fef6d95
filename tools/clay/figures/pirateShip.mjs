// The two-faced pirate ship: its sail laughs at you while its bow bites.
import { egg, eye, flame, lids, shifted, struck, tooth } from '../shapes.mjs';

export const size = [442, 438];
const WOOD = '#a8481c', DARK = '#6a2410', LIGHT = '#e0803a', GOLD = '#ffb41e', PALE = '#ffe68a', CLOTH = '#fff0d2', RED = '#b8142c';
const plank = (way, colour = WOOD, tip = colour, n = 15) => ({ way, colour, tip, groove: [n, 2.6], gloss: 0.7 });
const gun = (x, y, z) => [
  { way: [[x, y, z, 15]], colour: GOLD, flat: 0.5 }, { way: [[x, y, z + 6, 10], [x - 15, y + 7, z + 14, 10]], colour: '#3c4468', tip: '#58628c', gloss: 1.6 },
  { way: [[x - 17, y + 8, z + 16, 11.5]], colour: '#58628c', gloss: 1.6 }, { way: [[x - 20, y + 9, z + 18, 6.5]], colour: '#10101c', paint: true, gloss: 0 },
];
/** The face on the sail: it laughs until the ship is hit. */
const sail = (brows, mouth) => [
  // a skull, blown full of wind
  ...[[112, 200, 1.9, 44], [142, 214, 1.7, 40], [176, 222, 1.5, 46], [212, 224, 1.65, 40], [246, 218, 1.4, 46], [282, 204, 1.35, 42], [304, 192, 1.1, 44]].map(([x, y, a, l], i) => ({ way: flame(x, y - 14, a, l, i % 2 ? 0.3 : -0.3, 20, 0, 2), colour: RED, tip: '#ff4a4a', flat: 0.7, groove: [5, 1.6] })),
  ...[0, 1, 2, 3, 4, 5].map((i) => ({ way: [[112 + i * 38, 70 - i, 0, 22], [104 + i * 41, 120, 16, 27], [106 + i * 40, 190 - i * 2, 6, 25]], colour: '#e0303c', tip: RED, flat: 0.8, blend: i ? 7 : 0 })),
  { way: egg(202, 118, 24, 84, 68, 0.05), colour: CLOTH, flat: 0.7 }, { way: [[170, 184, 24, 36], [200, 190, 28, 38], [232, 180, 24, 36]], colour: CLOTH, blend: 12, flat: 0.7 },
  { way: [[146, 156, 46, 18]], colour: CLOTH, blend: 14 }, { way: [[252, 154, 44, 20]], colour: CLOTH, blend: 14 },
  ...brows,
  { way: egg(150, 112, 0, 24, 27, 0.3), colour: '#2a1450', dig: 16, gloss: 0.2 }, { way: egg(220, 110, 0, 30, 30, -0.2), colour: '#2a1450', dig: 18, gloss: 0.2 },
  { way: [[144, 114, 0, 12]], colour: '#0aa878', paint: true, glow: 0.8 }, { way: [[143, 114, 0, 7.5]], colour: '#d8ffe8', paint: true, glow: 1 }, { way: [[210, 113, 0, 14]], colour: '#0aa878', paint: true, glow: 0.8 }, { way: [[208, 113, 0, 9]], colour: '#d8ffe8', paint: true, glow: 1 },
  { way: [[180, 132, 0, 3], [173, 148, 0, 7]], colour: '#2a1450', dig: 8, gloss: 0.2 }, { way: [[182, 132, 0, 3], [188, 148, 0, 7]], colour: '#2a1450', dig: 8, gloss: 0.2 },
  ...mouth,
  { way: [[78, 62, 30, 7], [180, 44, 50, 9], [260, 44, 44, 8], [334, 58, 26, 6]], colour: DARK, tip: LIGHT, groove: [5, 1.4] },
];
const laughing = [
  [
    { way: [[118, 88, 40, 10], [150, 74, 66, 13], [178, 92, 74, 9]], colour: CLOTH, blend: 8 }, { way: [[196, 92, 74, 9], [226, 70, 70, 14], [264, 82, 44, 10]], colour: CLOTH, blend: 8 },
  ],
  [
    { way: [[116, 158, 0, 4], [140, 184, 0, 15], [184, 196, 0, 21], [232, 184, 0, 15], [266, 148, 0, 4]], colour: '#2a1450', dig: 12, gloss: 0.2 },
    ...[[140, 174], [158, 180], [177, 183], [197, 182], [216, 176], [234, 168]].map(([x, y], i) => ({ way: [[x, y - 2, 76, 8], [x, y + 7, 78, 7]], colour: i === 3 ? GOLD : '#ffffff', tip: i === 3 ? PALE : '#ffffff', gloss: i === 3 ? 2 : 1 })),
    ...[[150, 202], [170, 208], [191, 209], [212, 205], [230, 196]].map(([x, y]) => ({ way: [[x, y, 72, 7.5]], colour: '#ffffff' })),
  ],
];
const afraid = [
  [
    { way: [[116, 92, 40, 10], [146, 66, 66, 12], [174, 62, 74, 9]], colour: CLOTH, blend: 8 }, { way: [[200, 60, 74, 9], [232, 62, 70, 13], [266, 90, 44, 10]], colour: CLOTH, blend: 8 },
  ],
  [
    { way: egg(188, 184, 0, 30, 27, 0.1), colour: '#2a1450', dig: 16, gloss: 0.2 },
    ...[170, 188, 206].map((x, i) => ({ way: [[x, 160, 76, 8], [x, 167, 78, 7]], colour: i === 2 ? GOLD : '#ffffff', tip: i === 2 ? PALE : '#ffffff', gloss: i === 2 ? 2 : 1 })),
    ...[176, 196].map((x) => ({ way: [[x, 206, 72, 7.5]], colour: '#ffffff' })),
  ],
];
const parts = {
  mast: [
    { way: [[236, 250, 0, 10], [240, 120, 0, 9], [246, 4, 0, 7]], colour: DARK, tip: LIGHT, groove: [5, 1.4] }, { way: [[246, 2, 6, 10]], colour: GOLD, gloss: 1.8 },
    { way: [[346, 200, 0, 8], [352, 84, 0, 6]], colour: DARK, tip: LIGHT, groove: [5, 1.4] },
    { way: [[358, 92, 4, 4], [386, 118, 14, 22], [392, 150, 18, 24], [372, 190, 10, 16]], colour: RED, tip: '#e0303c', groove: [7, 1.6] },
  ],
  flag: [{ way: [[252, 14, 0, 13], [280, 8, 6, 14], [306, 20, 0, 13], [334, 10, 4, 10], [356, 16, 0, 1.5]], colour: '#2a1a4a', tip: '#5a3a9a', flat: 0.6, groove: [7, 1.6] }],
  sail: sail(...laughing),
  dread: sail(...afraid),
  // when it has had enough, fire breaks out of the skull's eyes
  fury: [[147, 118, 22], [215, 116, 26]].flatMap(([x, y, r]) => [
    ...[-1, 1, 0].map((side) => ({ way: flame(x + side * r * 0.6, y + 2, -1.57 + side * 0.3, r * (side ? 1.5 : 2.6), side * 0.5 || 0.35, r * 0.36, side ? 0 : 8, 2), colour: '#ff2a0c', tip: '#ffb01c', glow: 0.7, gloss: 0 })),
    { way: [[x, y, 30, r * 0.62]], colour: '#ff8a14', glow: 1, gloss: 0, flat: 0.5 }, { way: [[x - 1, y, 40, r * 0.36]], colour: '#fff6b0', glow: 1, gloss: 0, flat: 0.5 },
  ]),
  hull: [
    plank([[392, 150, 0, 17], [382, 200, 6, 32], [360, 250, 8, 44]], DARK, WOOD, 11),
    plank([[104, 274, 0, 44], [158, 298, 10, 60], [238, 308, 14, 64], [318, 292, 8, 58], [372, 246, 0, 38]]),
    plank([[150, 270, 24, 44], [100, 252, 30, 38], [60, 222, 28, 22], [34, 188, 22, 8]], WOOD, LIGHT, 13),
    // the horn
    { way: [[48, 206, 30, 12], [22, 172, 30, 9], [-2, 130, 26, 1.5]], colour: GOLD, tip: PALE, groove: [5, 1.6] },
    // rails
    { way: [[40, 196, 46, 7], [92, 226, 62, 9], [160, 246, 70, 10], [240, 250, 72, 10], [320, 236, 64, 9], [356, 208, 56, 8], [378, 150, 40, 7], [404, 132, 30, 7]], colour: GOLD, tip: PALE },
    // lit windows
    ...[[370, 196], [388, 184]].flatMap(([x, y]) => [{ way: [[x, y - 6, 50, 9], [x - 3, y + 8, 50, 9]], colour: GOLD, flat: 0.6 }, { way: [[x, y - 6, 60, 5.5], [x - 3, y + 8, 60, 5.5]], colour: '#fff6a0', paint: true, glow: 0.8 }]),
    ...gun(226, 292, 74), ...gun(284, 284, 70), ...gun(338, 262, 56),
    // the mouth
    { way: [[186, 330, -30, 28], [130, 332, -30, 33], [84, 318, -30, 21]], colour: '#4a0414', gloss: 0.3 },
    { way: [[56, 282, 0, 6], [92, 300, 0, 18], [132, 316, 0, 22], [176, 318, 0, 14], [200, 308, 0, 4]], colour: '#4a0414', dig: 18, gloss: 0.3 },
    ...[[70, 284, 7, 20], [88, 288, 8, 24], [108, 293, 9, 28], [130, 297, 9, 27], [152, 300, 8, 23], [172, 302, 7, 18]].map(([x, y, r, l]) => tooth(x, y, 74, r, x - 2, y + l)),
    { way: [[46, 270, 54, 6], [84, 280, 74, 9], [130, 290, 84, 10], [180, 298, 80, 9], [206, 300, 70, 4]], colour: LIGHT, tip: WOOD, groove: [5, 1.4] },
    ...eye(78, 250, 56, 18, { iris: '#ffc81c', size: 0.5, look: [-0.24, 0.16] }), ...eye(134, 258, 66, 24, { iris: '#ffc81c', size: 0.48, look: [-0.3, 0.16] }),
    { way: [[46, 220, 66, 6], [76, 236, 80, 10], [102, 254, 90, 7]], colour: DARK, tip: DARK, groove: [5, 1.6], brow: true }, { way: [[172, 228, 74, 8], [142, 236, 94, 12], [108, 256, 94, 7]], colour: DARK, tip: DARK, groove: [5, 1.6], brow: true },
    // what has grown on it
    ...[[300, 336, 1.6], [316, 334, 1.3], [208, 358, 1.7]].map(([x, y, a], i) => ({ way: flame(x, y, a, 50, i % 2 ? 0.6 : -0.6, 7, 50, 2), colour: '#1f8a4a', tip: '#8ae06a' })),
  ],
  gasp: [],
  jaw: [
    ...[[66, 316, 7, 20], [84, 326, 8, 22], [104, 334, 8, 23], [126, 338, 8, 22], [148, 338, 7, 19]].map(([x, y, r, l]) => tooth(x, y, 44, r, x - 1, y - l)),
    plank([[206, 322, 26, 24], [158, 350, 32, 25], [108, 348, 36, 22], [66, 326, 34, 15], [44, 304, 30, 7]], WOOD, LIGHT, 9),
    { way: [[200, 318, 54, 7], [152, 338, 66, 8], [104, 338, 68, 8], [64, 318, 56, 7], [42, 300, 44, 5]], colour: GOLD, tip: PALE },
  ],
  lid: [],
};
parts.gasp = struck(parts.hull);
parts.lid = lids(parts.hull, '#8a3a18', '#3a1008');
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { hull: [230, 330], mast: [236, 250, 'hull'], flag: [250, 12, 'mast'], sail: [240, 44, 'mast'], dread: [240, 44, 'sail'], fury: [181, 124, 'sail'], gasp: [230, 330, 'hull'], jaw: [204, 318, 'hull'], lid: [0, 0, 'hull'] } }, 14, 24);
/** Seen only when it is hit, or furious. */
export const hidden = ['dread', 'fury'];
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { hull: [0, -4, 3], mast: [0, 0, -1], sail: [0, 0, 2, 1.02], flag: [0, 0, 8], jaw: [0, 0, -4] },
  hit: { hull: [6, 0, -4], mast: [0, 0, 3], sail: [0, 0, -4, 0.97], flag: [0, 0, -12], jaw: [0, 3, -9] },
  win: { hull: [0, -6, 5], sail: [0, 0, 0, 1.05], flag: [0, 0, -8], jaw: [0, 2, -12] },
  boil: { hull: [0, -4, -6], sail: [0, 0, 0, 1.1], fury: [0, 0, 0, 1.24], flag: [0, 0, -10], jaw: [0, 6, -14] },
  die: { hull: [0, 8, 12], mast: [0, 4, 14], sail: [0, 8, -12, 0.92], flag: [0, 0, 30], jaw: [0, 6, -16] },
};
