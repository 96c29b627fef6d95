// The treasure bowl: old porcelain that hugs its gold, and never runs empty.
import { coin, eye, lids, oval, ring } from '../shapes.mjs';

export const size = [340, 310];
const CHINA = '#ffffff';
const BLUE = '#1c4fd0';
const SHADE = '#dceaff';
const gold = { colour: '#ffbe20', gloss: 1.5 };

/** A cut stone, with facets. */
const gem = (x, y, z, r, colour, { tall = 1, turn = 0.2, sides = 7 } = {}) => {
  const cut = (by) => Array.from({ length: sides }, (_, i) => {
    const a = (i / sides) * Math.PI * 2 + turn;
    return [x + Math.cos(a) * r * by, y + Math.sin(a) * r * by * tall];
  });
  return [
    { area: cut(1), z, round: r * 0.62, flat: 0.8, sharp: true, colour, gloss: 2, glow: 0.15 },
    { area: cut(0.56), z: z + r * 0.46, round: r * 0.1, sharp: true, colour, gloss: 2, glow: 0.35 },
    { area: [[x - r * 0.4, y - r * 0.1 * tall], [x - r * 0.1, y - r * 0.4 * tall], [x, y - r * 0.3 * tall], [x - r * 0.28, y]], colour: '#ffffff', paint: true, glow: 0.8 },
  ];
};

/** A gold ingot like a little boat. */
const ingot = (x, y, z, r, turn = 0) => {
  const at = (dx, dy) => [x + r * (dx * Math.cos(turn) - dy * Math.sin(turn)), y + r * (dx * Math.sin(turn) + dy * Math.cos(turn))];
  return [
    { way: [[...at(-1.25, -0.42), z, r * 0.12], [...at(-0.86, 0.1), z, r * 0.36], [...at(0, 0.34), z + r * 0.1, r * 0.46], [...at(0.86, 0.1), z, r * 0.36], [...at(1.25, -0.42), z, r * 0.12]], colour: '#ffb81c', gloss: 1.6 },
    { way: [[...at(-0.3, -0.16), z + r * 0.05, r * 0.42], [...at(0.3, -0.16), z + r * 0.05, r * 0.42]], colour: '#ffd84a', gloss: 1.8, blend: r * 0.14 },
  ];
};

const back = [
  { way: ring(170, 128, -40, 122, 10, 0.26), ...gold },
  { area: oval(170, 128, 118, 29.5), z: -44, round: 4, colour: '#7a4a10' },
];

const hoard = [
  { way: [[78, 128, -30, 30], [130, 104, -20, 44], [170, 88, -18, 50], [212, 104, -20, 44], [262, 128, -30, 30]], colour: '#f5a010', glow: 0.3 },
  ...[[62, 116, 17, 0.7, 0.5], [276, 114, 17, 0.7, -0.5], [92, 92, 19, 0.8, -0.5], [248, 90, 19, 0.75, 0.6], [122, 66, 19, 0.7, 0.3], [222, 64, 19, 0.8, -0.4], [198, 42, 18, 0.7, 0.3], [150, 44, 19, 0.85, -0.2]].flatMap(([x, y, r, tall, turn], i) => coin(x, y, 2 + i, r, { tall, turn })),
  ...coin(94, 122, 22, 20, { tall: 0.8, turn: 0.3 }),
  ...coin(244, 120, 22, 20, { tall: 0.8, turn: -0.3 }),
  ...ingot(172, 34, 16, 26, -0.06),
  ...gem(134, 92, 28, 20, '#e8184a', { turn: 0.3 }),
  ...gem(210, 94, 28, 19, '#12b86a', { turn: 0 }),
  ...coin(172, 74, 30, 25, { tall: 0.9, turn: 0.1 }),
  ...ingot(172, 118, 36, 26, 0.04),
];

const half = [[0, 128], [0.12, 127], [0.34, 118], [0.6, 96], [0.8, 66], [0.9, 52], [1, 56]];
/** How far the bowl bulges at a place. */
const skin = (x, y) => {
  const t = (y - 130) / 140;
  const i = half.findLastIndex(([at], k) => at <= t && k < half.length - 1);
  const w = half[i][1] + ((half[i + 1][1] - half[i][1]) * (t - half[i][0])) / (half[i + 1][0] - half[i][0]);
  return 0.7 * Math.sqrt(Math.max(0, w * w - (x - 170) ** 2));
};
const on = (x, y, r, up = 0) => [x, y, skin(x, y) + up, r];
const MOUTH = [[84, 190], [124, 202], [160, 204], [200, 200], [238, 184], [226, 218], [192, 240], [154, 243], [112, 226]];

const china = [
  { spun: { from: [170, 130, 0], to: [170, 270, 0], wide: half }, flat: 0.7, colour: CHINA, tip: SHADE, glow: 0.65 },
  { way: [[118, 270, 10, 9], [144, 274, 30, 9], [196, 274, 30, 9], [222, 270, 10, 9]], ...gold },
  // the painting on it
  ...[-1, 0, 1].map((k) => ({ way: [[170 + k * 30 - 16, 262, 200, 3], [170 + k * 30, 252, 200, 5], [170 + k * 30 + 14, 262, 200, 3]], colour: BLUE, paint: true, soft: 1 })),
  ...[[62, 186, 0.9], [278, 186, -0.9]].flatMap(([x, y, s]) => [
    { way: ring(x + s * 6, y - 12, 200, 11, 3.4), colour: BLUE, paint: true, soft: 1 },
    { way: [[x + s * 6, y - 12, 200, 4]], colour: BLUE, paint: true, soft: 1 },
    { way: [[x + s * 14, y + 8, 200, 2], [x + s * 24, y + 22, 200, 5], [x + s * 42, y + 40, 200, 2]], colour: BLUE, paint: true, soft: 1 },
  ]),
];
const rim = { way: [[36, 130, 20, 11], [74, 144, 62, 13], [122, 152, 84, 14], [170, 155, 92, 14], [218, 152, 84, 14], [266, 144, 62, 13], [304, 130, 20, 11]].map(([x, y, z, r]) => [x, y - 12, z, r]), ...gold };
const bowl = [
  ...china,
  // the mouth
  { area: MOUTH, round: 44, dig: 44, colour: '#6a0a2c', gloss: 0.2, blend: 2 },
  { way: [[134, 226, 34, 12], [160, 229, 36, 13], [188, 226, 34, 12]], colour: '#ff5a7c', flat: 0.8, blend: 3 },
  ...[[102, 196, 11], [124, 202, 13], [150, 205, 14], [177, 204, 14], [203, 199, 12], [222, 191, 9]].map(([x, y, r], i) => ({ area: [[x - r, y - 10], [x + r, y - 10], [x + r * 0.9, y + r], [x, y + r * 1.25], [x - r * 0.9, y + r]], z: skin(x, y) - 16, round: 9, colour: i === 3 ? '#ffc01c' : '#ffffff', gloss: 1.6, flat: 0.8 })),
  { way: [...MOUTH, MOUTH[0]].map(([x, y]) => on(x, y, 6, 2)), colour: BLUE, gloss: 1.2 },
  // eyes with heavy lids
  ...[[122, 1], [208, -1]].flatMap(([x, s]) => [
    { way: [[x, 166, skin(x, 164) - 14, 33]], colour: BLUE, flat: 0.8 },
    ...eye(x, 166, skin(x, 164) - 6, 30, { look: [-0.3, -0.05], iris: '#22a4e8', rim: '#3a1020', size: 0.66 }),
    { way: [[x + s * 27, 158, 96, 7], [x + s * 8, 147, 108, 12], [x - s * 14, 142, 108, 12], [x - s * 32, 146, 94, 5]], colour: BLUE, gloss: 1.2 },
  ]),
  rim,
];
/** Porcelain breaks: whoever hits it frightens it. */
const CRY = oval(168, 222, 33, 24);
const gasp = [
  ...china,
  { area: CRY, round: 44, dig: 44, colour: '#6a0a2c', gloss: 0.2, blend: 2 },
  { way: [[152, 236, 34, 8], [184, 236, 34, 8]], colour: '#ff5a7c', flat: 0.8, blend: 3 },
  { way: [...CRY, CRY[0]].map(([x, y]) => on(x, y, 6, 2)), colour: BLUE, gloss: 1.2 },
  rim,
  ...[[120, 1], [212, -1]].flatMap(([x, s]) => [
    { way: [[x, 168, skin(x, 164) - 8, 38]], colour: BLUE, flat: 0.8 },
    ...eye(x, 168, skin(x, 164) + 4, 34, { look: [-0.04, 0.04], iris: '#22a4e8', rim: '#3a1020', size: 0.38 }),
    { way: [[x + s * 26, 130, 112, 5], [x, 120, 120, 9], [x - s * 28, 132, 108, 5]], colour: BLUE, gloss: 1.2 },
  ]),
];

/** The whole number stands: it roars with joy, and its eyes are squeezed. */
const LAUGH = [[94, 190], [130, 198], [170, 200], [210, 198], [246, 190], [238, 216], [210, 242], [170, 252], [130, 242], [102, 216]];
const glad = [
  ...china,
  ...[[84, 204], [256, 204]].map(([x, y]) => ({ way: [[x, y, 200, 13]], colour: '#ff8fb0', paint: true, soft: 8 })),
  { area: LAUGH, round: 44, dig: 44, colour: '#6a0a2c', gloss: 0.2, blend: 2 },
  { way: [[136, 234, 34, 13], [170, 238, 38, 15], [204, 234, 34, 13]], colour: '#ff5a7c', flat: 0.8, blend: 3 },
  ...[[112, 198, 12], [139, 203, 14], [170, 205, 15], [201, 203, 14], [228, 198, 12]].map(([x, y, r], i) => ({ area: [[x - r, y - 10], [x + r, y - 10], [x + r * 0.9, y + r * 0.7], [x, y + r], [x - r * 0.9, y + r * 0.7]], z: skin(x, y) - 16, round: 9, colour: i === 3 ? '#ffc01c' : '#ffffff', gloss: 1.6, flat: 0.8 })),
  { way: [...LAUGH, LAUGH[0]].map(([x, y]) => on(x, y, 6, 2)), colour: BLUE, gloss: 1.2 },
  rim,
  ...[[122, 1], [218, -1]].flatMap(([x, s]) => [
    { way: [[x, 162, skin(x, 162) - 12, 34]], colour: '#7aa4ff', flat: 0.8 },
    { way: [[-26, 12], [-15, -7], [0, -14], [15, -7], [26, 12]].map(([dx, dy]) => [x + dx, 164 + dy, skin(x, 162) + 22 - Math.abs(dx) * 0.5, 6.5]), colour: '#0c2a70', gloss: 1 },
    { way: [[x + s * 26, 124, 112, 5], [x, 112, 120, 9], [x - s * 28, 120, 108, 5]], colour: BLUE, gloss: 1.2 },
  ]),
];

const arm = (x, s) => [
  { way: [[x + s * 6, 196, -10, 12], [x - s * 24, 172, 10, 13], [x - s * 20, 128, 30, 13], [x + s * 12, 104, 54, 13]], ...gold },
  { way: [[x + s * 8, 194, 0, 19]], ...gold, blend: 4 },
  { way: [[x + s * 6, 194, 14, 9]], colour: '#e8184a', gloss: 1.8 },
  ...[[24, 92], [30, 106], [26, 120]].map(([dx, y]) => ({ way: [[x + s * 10, 106, 58, 11], [x + s * dx, y, 64, 8.5]], ...gold, blend: 2 })),
];

export const layers = { back, hoard, bowl, gasp, lid: lids(bowl, '#7aa4ff'), glad, armFar: arm(290, -1), armNear: arm(50, 1) };
/** Where each layer turns, and what it hangs on. */
export const joints = { back: [170, 128, 'bowl'], hoard: [170, 128, 'bowl'], bowl: [170, 270], gasp: [170, 270, 'bowl'], lid: [170, 164, 'bowl'], glad: [170, 270, 'bowl'], armFar: [284, 196, 'bowl'], armNear: [56, 196, 'bowl'] };
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { bowl: [0, -3, 3], hoard: [0, -3], armFar: [0, 0, -5], armNear: [0, 0, 5] },
  hit: { bowl: [0, 4, 6], hoard: [0, -14, -4], armFar: [0, 0, -12], armNear: [0, 0, 12] },
  win: { hoard: [0, -10], armFar: [0, 0, 24], armNear: [0, 0, -24] },
  die: { bowl: [0, 0, 24], hoard: [0, -4, 5], armFar: [0, 0, 40], armNear: [0, 0, -40] },
};
