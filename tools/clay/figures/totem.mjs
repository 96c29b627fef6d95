// The totem of the glacier: an old head of red clay, which stands out against the ice, with snow on its brows. It beats the sea with
// its hammer until the fish fall out.
import { lids, mirror, moved, oval, turned } from '../shapes.mjs';

export const size = [400, 384];
const CLAY = '#cf6a3c';
const DARK = '#7c2f24';
const GLOW = '#5ff4ff';

const feathers = [-1.2, 1.2, -0.8, 0.8, -0.4, 0.4, 0].flatMap((a, i) => {
  const colours = [['#c81c3c', '#ff8a3a'], ['#0c8aa0', '#5ff0e0'], ['#e8501c', '#ffd23a'], ['#1c5cc8', '#6ad0ff']];
  const [colour, tip] = i === 6 ? colours[0] : colours[i >> 1];
  const [x, y, t] = [168 + Math.sin(a) * 62, 84 - Math.cos(a) * 26, a * 0.95 - Math.PI / 2];
  const long = 84 - Math.abs(a) * 14;
  const at = (by) => [x + Math.cos(t) * long * by, y + Math.sin(t) * long * by];
  return [
    { way: [[...at(-0.3), -40 + i * 3, 9], [...at(0.3), -34 + i * 3, 17], [...at(0.72), -32 + i * 3, 18], [...at(1), -36 + i * 3, 6]], colour, tip, flat: 0.6 },
    { way: [[...at(-0.2), -18 + i * 3, 3], [...at(0.9), -20 + i * 3, 1.6]], colour: '#fff4d0' },
  ];
});

const block = (area, z, round, more = {}) => ({ area, z, round, colour: CLAY, gloss: 0.35, flat: 0.9, ...more });
const skull = [
  // the ears
  block([[52, 150], [82, 140], [86, 222], [58, 226], [44, 190]], -30, 16, { colour: DARK }),
  block([[252, 140], [284, 150], [292, 190], [278, 226], [250, 222]], -30, 16, { colour: DARK }),
  // the head: a block that grows wider towards the chin
  block([[84, 82], [168, 72], [250, 82], [262, 160], [274, 250], [250, 308], [168, 318], [84, 308], [60, 250], [72, 160]], 0, 46),
  // cheeks and chin
  block([[74, 232], [124, 218], [206, 218], [262, 232], [262, 296], [168, 312], [74, 296]], 24, 26, { blend: 8 }),
];
const caves = [
  { area: [[78, 140], [140, 146], [142, 186], [88, 190]], round: 22, dig: 22, colour: '#1c2444', gloss: 0, blend: 3 },
  { area: [[258, 140], [194, 146], [192, 186], [248, 190]], round: 22, dig: 22, colour: '#1c2444', gloss: 0, blend: 3 },
];
const nose = [
  block([[150, 142], [184, 142], [192, 200], [204, 224], [166, 232], [130, 224], [142, 200]], 46, 20, { blend: 5 }),
  { way: [[150, 222, 200, 5]], colour: '#5c1f1c', paint: true, soft: 1 },
  { way: [[184, 222, 200, 5]], colour: '#5c1f1c', paint: true, soft: 1 },
];
const rest = [
  // war paint
  ...[[-1, 92], [1, 242]].flatMap(([s, x]) => [202, 215].map((y, i) => ({ way: [[x - 18, y + s * 3, 200, 4.5], [x + 18, y - s * 3, 200, 4.5]], colour: i ? '#fff0c8' : '#12b4c0', paint: true, soft: 1.5, gloss: 0.3 }))),
  // the head band
  block([[78, 86], [168, 76], [256, 86], [262, 112], [168, 104], [72, 112]], 40, 11, { colour: '#1469b8' }),
  ...[[96, 0], [132, 1], [204, 1], [240, 0]].map(([x]) => ({ way: [[x, 98 - (1 - Math.abs(x - 168) / 90) * 7, 52, 7]], colour: '#ffc62a', gloss: 1.6 })),
  { way: [[168, 92, 46, 16]], colour: '#ffc62a', gloss: 1.6 },
  { way: [[168, 91, 56, 11]], colour: GLOW, gloss: 2, glow: 0.6 },
  // what the years have knocked out of it
  ...[[80, 128, 5], [250, 222, 5], [224, 206, 3.4], [106, 302, 5], [240, 300, 4], [150, 132, 3.6]].map(([x, y, r]) => ({ area: [[x - r, y - r * 0.6], [x + r * 0.8, y - r], [x + r * 1.3, y + r * 0.5], [x - r * 0.4, y + r]], round: r, dig: r, colour: '#94432c', gloss: 0.1, blend: 2 })),
  // ice and snow on it
  ...[[84, 306, 20], [112, 314, 24], [142, 316, 16], [222, 314, 25], [250, 306, 18]].map(([x, y, long]) => ({ way: [[x, y - 10, 30, 11], [x, y + long * 0.4, 26, 7], [x, y + long, 20, 0.8]], colour: '#8fe0ff', tip: '#f4feff', gloss: 1.8, blend: 3 })),
  { way: [[60, 126, 54, 5], [74, 119, 60, 9], [92, 119, 64, 8], [112, 123, 64, 5], [128, 129, 60, 1]], colour: '#ffffff', blend: 5 },
  { way: [[274, 126, 54, 5], [258, 118, 60, 9], [238, 120, 64, 6], [224, 124, 62, 1]], colour: '#ffffff', blend: 5 },
];
const furious = {
  mouth: [
    // a letter box full of teeth
    { area: [[88, 242], [166, 234], [248, 242], [242, 288], [166, 294], [94, 288]], round: 26, dig: 26, colour: '#1c2444', gloss: 0 },
    ...[102, 128, 154, 180, 206, 231].map((x, _i) => block([[x - 12, 240], [x + 12, 240], [x + 10, 264], [x - 10, 264]], 34, 7, { colour: '#f4f0e0', gloss: 1 })),
    ...[115, 141, 167, 193, 219].map((x) => block([[x - 11, 270], [x + 11, 270], [x + 12, 290], [x - 12, 290]], 32, 7, { colour: '#e4dcc8', gloss: 1 })),
  ],
  eyes: [112, 220].flatMap((x) => [
    { way: [[x, 168, 14, 21]], eye: true, colour: GLOW, glow: 0.9, gloss: 2 },
    { way: [[x - 4, 170, 90, 14]], colour: '#e8ffff', paint: true, soft: 8, glow: 1 },
    { way: [[x - 6, 171, 90, 6.5]], colour: '#0a3a6a', paint: true, soft: 1 },
  ]),
  brows: [
    // one heavy brow, bent in anger
    block([[66, 120], [110, 122], [166, 146], [222, 122], [270, 120], [272, 146], [226, 154], [166, 172], [108, 154], [62, 146]], 48, 15, { colour: '#a8482c' }),
  ],
};
const brow = [{ way: [[68, 148, 54, 7], [86, 130, 62, 10], [116, 122, 64, 10], [146, 126, 58, 7]], colour: '#a8482c', flat: 0.8 }];
const raised = [...brow, ...mirror(brow, 166)];
/** Somebody has caught him, who beats all others. */
const stunned = {
  mouth: [
    { area: oval(166, 268, 40, 32), round: 26, dig: 26, colour: '#1c2444', gloss: 0 },
    { way: [[152, 290, 22, 10], [180, 290, 22, 10]], colour: '#e0503c', flat: 0.6 },
    ...[154, 178].map((x) => block([[x - 11, 238], [x + 11, 238], [x + 10, 256], [x - 10, 256]], 32, 7, { colour: '#f4f0e0', gloss: 1 })),
  ],
  eyes: [112, 220].flatMap((x) => [
    { way: [[x, 167, 16, 28]], colour: '#d8ffff', glow: 0.9, gloss: 2 },
    { way: [[x, 168, 90, 9]], colour: '#0a3a6a', paint: true, soft: 1 },
    { way: [[x - 4, 164, 90, 3]], colour: '#ffffff', paint: true, glow: 1 },
  ]),
  brows: raised,
};
/** He has won. */
const glad = {
  mouth: [
    { area: [[76, 232], [120, 240], [166, 242], [212, 240], [256, 232], [246, 268], [212, 290], [166, 296], [120, 290], [86, 268]], round: 24, dig: 26, colour: '#1c2444', gloss: 0 },
    { way: [[140, 284, 22, 11], [192, 284, 22, 11]], colour: '#e0503c', flat: 0.6 },
    ...[102, 128, 154, 180, 206, 231].map((x) => block([[x - 12, 238], [x + 12, 238], [x + 10, 258], [x - 10, 258]], 34, 7, { colour: '#f4f0e0', gloss: 1 })),
  ],
  eyes: [112, 220].map((x) => ({ way: [[x - 24, 180, 22, 5], [x - 14, 162, 26, 7], [x, 154, 28, 8], [x + 14, 162, 26, 7], [x + 24, 180, 22, 5]], colour: GLOW, glow: 0.9, gloss: 2 })),
  brows: raised,
};
const faceOf = ({ mouth, eyes, brows }) => [...skull, ...mouth, ...caves, ...eyes, ...nose, ...brows, ...rest];
const head = faceOf(furious);

const hammer = [
  { way: [[310, 350, 0, 10], [330, 150, 0, 9]], colour: '#7a3c1c', tip: '#b8682c', gloss: 0.6 },
  { way: [[309, 356, 4, 13]], colour: '#ffc62a', gloss: 1.6 },
  ...turned([
      block([[282, 84], [380, 84], [384, 154], [278, 154]], 4, 17, { colour: '#5cc4ff', tip: '#c4f2ff', gloss: 1.9, glow: 0.12 }),
      ...[[302, 80, 158], [360, 80, 158]].map(([x, y, y1]) => ({ way: [[x, y, 6, 6], [x, y + 16, 18, 7], [x, y1 - 16, 18, 7], [x, y1, 6, 6]], colour: '#ffc62a', gloss: 1.6 })),
      { way: [[331, 119, 14, 17]], colour: '#ffc62a', gloss: 1.6, flat: 0.7 },
      { way: [[331, 119, 22, 11]], colour: '#e8301c', gloss: 1.8 },
      { way: [[278, 86, 14, 6], [296, 80, 18, 9], [322, 82, 20, 7], [346, 79, 18, 9], [382, 86, 14, 5]], colour: '#ffffff', blend: 4 },
    ], 331, 119, 6),
];
// the hand that holds it
const hand = [
  block([[284, 268], [340, 264], [352, 284], [350, 318], [330, 330], [288, 328], [276, 308], [276, 282]], 8, 22),
  ...[276, 292, 308, 322].map((y, i) => block([[280 + i, y - 8], [334 - i, y - 9], [336 - i, y + 8], [282 + i, y + 8]], 26 - i, 9, { colour: '#e58a58' })),
];

export const hidden = ['stunned'];
export const layers = { feathers: moved(feathers, 0, 34), head: moved(head, 0, 34), lid: moved(lids(head, DARK), 0, 34), stunned: moved(faceOf(stunned), 0, 34), glad: moved(faceOf(glad), 0, 34), hammer: moved([...hammer, ...hand], 4, 10) };
/** Where each layer turns, and what it hangs on. */
export const joints = { feathers: [168, 118, 'head'], head: [168, 340], lid: [168, 200, 'head'], stunned: [168, 340, 'head'], glad: [168, 340, 'head'], hammer: [320, 318] };
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { head: [0, -3, 2], feathers: [0, 0, 3], hammer: [0, 0, -5] },
  hit: { head: [4, 0, 5], feathers: [0, 0, -8] },
  win: { head: [0, -4, -4], hammer: [6, -52, 14], feathers: [0, -6] },
  raise: { head: [-4, -2, -4], feathers: [0, 0, 4], hammer: [24, -34, 16] },
  strike: { head: [8, 4, 10], feathers: [0, 0, 10], hammer: [-120, 113, 95] },
  // for the giant blow: its handle stays clear of his face
  boil: { hammer: [45, 0, 0, 2] },
  sweep: { head: [12, 0, 8], feathers: [0, 0, 10], hammer: [-3, -80, 65] },
  die: { head: [0, 10, 14], feathers: [0, -2, 6], hammer: [2, 6, 14] },
};
