// The great piranha: a pair of jaws with a fish behind them. It has eaten gold, and wants more.
import { coin, eye, lids, struck, tooth, web } from '../shapes.mjs';

export const size = [360, 310];
const BACK = '#15809a';
const DEEP = '#0c4a6e';
const RED = '#e8281c';
const BELLY = '#ff7a2a';
const LIP = '#8e0f2c';

const tail = [
  ...web([292, 138], [292, 166], [[352, 58], [344, 102], [328, 146], [344, 190], [350, 240]], { z: -24, colour: RED, tip: '#ffb02a', ray: '#ff5a24', r: 7, notch: 0.86 }),
  { way: [[256, 150, -20, 32], [290, 152, -16, 21], [310, 152, -16, 8]], colour: BACK, tip: DEEP, blend: 6 },
];

const mouth = [
  { way: [[196, 168, -30, 44], [150, 180, -30, 46], [112, 186, -30, 40]], colour: '#4a0620', gloss: 0.3 },
  { way: [[186, 196, -10, 22], [140, 214, -2, 22], [96, 222, 4, 17]], colour: '#e83a5c', tip: '#ff7a90' },
  ...coin(154, 184, 8, 19, { tall: 0.8, turn: -0.3 }),
  ...coin(112, 194, 16, 24, { tall: 0.8, turn: 0.3 }),
];

const body = [
  ...web([150, 60], [256, 92], [[160, 6], [196, 6], [230, 14], [258, 34], [280, 62]], { z: -30, colour: RED, tip: '#ffb02a', ray: '#ff5a24', r: 7, notch: 0.8 }),
  ...web([214, 222], [256, 196], [[214, 274], [244, 270], [276, 246]], { z: -30, colour: RED, tip: '#ffb02a', ray: '#ff5a24', r: 6 }),
  // the far eye looks over the nose
  ...eye(80, 56, -14, 23, { look: [-0.35, 0.12], iris: '#ffc81c', rim: '#3a1020', size: 0.66 }),
  { way: [[208, 142, -12, 82], [240, 150, -22, 62], [268, 152, -26, 28]], colour: BACK },
  { way: [[158, 108, 0, 60]], colour: BACK, blend: 26 },
  { way: [[140, 108, 4, 48], [96, 102, 12, 37], [62, 98, 14, 28]], colour: BACK, blend: 22 },
  // the belly
  { way: [[190, 200, 26, 38], [230, 190, 20, 40], [262, 172, 4, 26]], colour: RED, blend: 30 },
  // upper teeth, and the lip that they stand in
  ...[[50, 124, 13], [76, 134, 15], [104, 144, 14], [130, 153, 12], [153, 161, 9]].map(([x, y, r], i) => tooth(x, y, 20, r, x + 4 - i, y + r * 2.9, ...(i === 1 ? ['#f0940c', '#ffd83a'] : ['#ffe9c0']))),
  { way: [[32, 104, 16, 9], [50, 118, 24, 13], [90, 134, 28, 13], [140, 152, 30, 12], [186, 166, 26, 9]], colour: LIP, tip: RED, blend: 5 },
  ...[[196, 78, 9], [222, 92, 10], [246, 112, 9], [262, 134, 7], [186, 104, 7], [212, 116, 8]].map(([x, y, r]) => ({ way: [[x, y, 0, r]], colour: DEEP, paint: true, soft: 3 })),
  // nostrils
  { way: [[46, 86, 60, 4], [52, 80, 60, 5]], colour: '#062c44', paint: true, gloss: 0 },
  // the near eye, and its brow
  { way: [[134, 84, 32, 34]], colour: DEEP, blend: 8, flat: 0.6 },
  ...eye(132, 84, 42, 29, { look: [-0.34, 0.14], iris: '#ffc81c', rim: '#3a1020', size: 0.66 }),
  { way: [[88, 82, 60, 8], [112, 62, 74, 13], [142, 52, 72, 15], [176, 60, 56, 12], [192, 74, 40, 4]], colour: DEEP, blend: 3, brow: true },
  { way: [[48, 52, 10, 5], [70, 40, 18, 9], [100, 38, 12, 8]], colour: DEEP, blend: 3, brow: true },
];

const jaw = [
  ...[[44, 232, 13], [72, 240, 16], [102, 234, 15], [130, 222, 13]].map(([x, y, r], i) => tooth(x, y, 24, r, x + i * 2 - 2, y - r * 3, '#ffe9c0')),
  { way: [[192, 184, 4, 28], [160, 222, 14, 32], [108, 250, 22, 32], [62, 250, 22, 24], [44, 244, 20, 18]], colour: RED },
  { way: [[176, 232, 18, 3], [146, 256, 24, 11], [106, 272, 28, 13], [66, 266, 28, 9], [46, 254, 26, 2]], colour: BELLY, blend: 12 },
  { way: [[26, 226, 20, 8], [44, 238, 36, 12], [84, 246, 42, 13], [136, 228, 40, 12], [186, 186, 26, 8]], colour: LIP, tip: RED, blend: 5 },
];

const cheek = [
  { area: [[216, 122], [238, 138], [246, 166], [234, 194], [208, 210], [178, 200], [178, 172], [190, 142]], z: 0, round: 24, colour: '#1a90a6', tip: DEEP, flat: 0.55 },
  { way: [[222, 134, 20, 3], [236, 164, 24, 7], [222, 196, 20, 3]], colour: '#2cb4c0', blend: 5, flat: 0.6 },
];
const flipper = web([228, 168], [226, 190], [[286, 168], [292, 192], [280, 216], [256, 232]], { z: 20, colour: RED, tip: '#ffb02a', ray: '#ff5a24', r: 6 });

export const layers = { tail, mouth, body, gasp: struck(body), lid: lids(body, '#3cb4c8'), jaw, cheek, flipper };
/** Where each layer turns, and what it hangs on. */
export const joints = { tail: [286, 152, 'body'], mouth: [190, 172, 'body'], body: [230, 150], gasp: [230, 150, 'body'], lid: [130, 84, 'body'], jaw: [190, 172, 'body'], cheek: [190, 172, 'body'], flipper: [228, 178, 'body'] };
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { tail: [0, 0, 10], flipper: [0, 0, 15], jaw: [0, 0, 8], mouth: [0, 0, 8] },
  hit: { body: [8, 0, 6], jaw: [0, 0, 34], mouth: [0, 0, 34] },
  win: { jaw: [0, 0, 28], mouth: [0, 0, 28], tail: [0, 0, -14] },
  die: { body: [0, 0, 24], jaw: [0, 0, -8], tail: [0, 0, 24] },
};
