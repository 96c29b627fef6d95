// The thunder bear: wears the storm as a mane, beats his chest, and it thunders.
import { egg, eye, flame, lids, shifted, tooth } from '../shapes.mjs';

export const size = [400, 392];
const FUR = '#6a3ad6', DEEP = '#45209e', LIGHT = '#a98aff', CLOUD = '#8d9ad8', PUFF = '#e8f0ff', CLAW = '#e6fbff';
const D = Math.PI / 2;
/** A bolt of lightning with edges. */
const bolt = (points, r, z) => {
  const way = [], last = points.length - 1;
  for (const [i, [x, y]] of points.entries()) {
    const w = r * (1 - 0.6 * (i / last)), n = points[i + 1];
    if (n) for (const t of [0, 0.5, 0.94]) way.push([x + (n[0] - x) * t, y + (n[1] - y) * t, z, w * (1 - 0.08 * t)]); else way.push([x, y, z, 0.5]);
  }
  return [{ way, colour: '#ff9a00', glow: 0.3 }, { way: way.map(([x, y, z, w]) => [x, y, z + w * 0.8, w * 0.78]), colour: '#ffe01c', tip: '#fff68a', facets: 2, glow: 0.45, gloss: 1.6 }];
};
const puff = (x, y, z, r, colour = CLOUD) => ({ way: [[x, y, z, r]], colour, blend: 9, gloss: 0.5 });
const tufts = (spots, r, long, colour = FUR, tip = LIGHT) => spots.map(([x, y, z, a, l = 1], i) => ({ way: flame(x, y, a, long * l, i % 2 ? 0.35 : -0.35, r, z, 4), colour, tip, blend: 3, groove: [7, 1.4] }));
const limb = (way, colour = FUR, tip = FUR) => ({ way, colour, tip, groove: [15, 1.4] });
const paw = (x, y, z, side) => [
  { way: [[x, y, z, 27]], colour: FUR, tip: FUR },
  ...[0, 1, 2, 3].map((i) => ({ way: [[x + side * 12, y - 19 + i * 13, z + 14, 10], [x - side * 12, y - 17 + i * 12, z + 20, 10]], colour: FUR, tip: LIGHT, blend: 3 })),
];
const parts = {
  cloud: [
    ...[[84, 176, 0, 24], [62, 142, 0, 26], [92, 96, 0, 34], [278, 96, 0, 38], [186, 50, 0, 40], [132, 60, 2, 34], [240, 60, 2, 38], [306, 140, 0, 36], [326, 178, 0, 24], [296, 186, 2, 26]].map(([x, y, z, r]) => puff(x, y, z, r)),
    ...[[74, 118, 22, 24], [104, 76, 24, 25], [148, 42, 26, 27], [196, 28, 26, 28], [238, 40, 28, 28], [276, 70, 26, 27], [306, 112, 26, 27], [326, 152, 22, 20], [54, 146, 20, 17], [216, 62, 34, 22], [168, 62, 34, 20]].map(([x, y, z, r]) => puff(x, y, z, r, PUFF)),
  ],
  bolts: [
    ...bolt([[120, 66], [86, 36], [100, 24], [52, -4]], 12, 10), ...bolt([[250, 64], [292, 34], [276, 20], [326, -6]], 13, 10),
  ],
  body: [
    limb([[228, 302, 0, 32], [238, 328, 6, 27]], DEEP, FUR), { way: [[240, 338, 20, 18], [214, 342, 24, 17]], colour: FUR }, ...[0, 1, 2].map((i) => tooth(208, 334 + i * 8, 38, 6, 190, 340 + i * 7, CLAW)),
    { way: egg(186, 256, 4, 78, 72, D), colour: FUR, groove: [23, 1.6] },
    { way: egg(170, 272, 40, 46, 42), colour: '#d9c8ff', tip: '#d9c8ff', blend: 14 },
    ...bolt([[196, 252], [160, 284], [184, 288], [152, 326]], 12, 92),
    limb([[144, 306, 26, 33], [134, 328, 34, 27]], FUR, FUR), { way: [[136, 338, 46, 19], [104, 342, 50, 18]], colour: FUR, tip: LIGHT }, ...[0, 1, 2].map((i) => tooth(96, 333 + i * 8.5, 66, 6.5, 76, 340 + i * 7, CLAW)),
  ],
  farArm: [
    limb([[246, 222, 10, 34], [296, 220, 14, 32], [322, 250, 20, 26], [306, 282, 26, 23]], DEEP, FUR),
    ...tufts([[318, 214, 8, -0.1, 0.9], [332, 238, 10, 0.3, 1], [334, 262, 10, 0.8, 0.9]], 14, 40, DEEP, FUR),
    ...paw(296, 290, 20, 1),
  ],
  arm: [
    limb([[128, 224, 30, 34], [76, 218, 40, 33], [44, 238, 46, 27], [60, 270, 56, 23]]),
    ...tufts([[56, 206, 50, 3.5, 0.9], [32, 222, 48, 3.2, 0.8], [28, 246, 50, 2.7, 0.8]], 14, 38),
    ...paw(76, 284, 66, -1),
  ],
  head: [
    { way: [[112, 94, 0, 22]], colour: FUR }, { way: [[110, 96, 16, 12]], colour: '#ff9ad0', blend: 4 },
    { way: [[238, 92, 6, 25]], colour: FUR }, { way: [[240, 95, 24, 14]], colour: '#ff9ad0', blend: 4 },
    ...tufts([[238, 176, 0, 0.7, 1], [246, 152, 0, 0.2, 1], [228, 196, 0, 1.1, 0.9], [104, 186, 0, 2.2, 0.9], [98, 160, 0, 2.9, 0.9]], 20, 52),
    { way: egg(172, 144, 8, 76, 62), colour: FUR, groove: [21, 1.4] },
    { way: [[218, 172, 30, 30]], colour: FUR, blend: 14 }, { way: [[120, 176, 24, 26]], colour: FUR, blend: 14 },
    { way: egg(144, 178, 42, 50, 38), colour: '#d9c8ff', blend: 10 },
    { way: egg(144, 204, 0, 46, 30), colour: '#4a0a3a', dig: 14, gloss: 0.3 }, { way: egg(142, 216, 62, 26, 12), colour: '#ff5c8c', tip: '#ff8cb0', blend: 3 },
    tooth(114, 186, 78, 9, 112, 214), tooth(172, 186, 78, 9.5, 174, 215), ...[130, 143, 156].map((x) => tooth(x, 186, 80, 6, x, 198)),
    { way: egg(132, 156, 84, 19, 12, 0.06), colour: '#1c1040', gloss: 2 },
    ...eye(112, 126, 56, 19, { iris: '#ffd21c', size: 0.56, look: [-0.22, 0.14] }), ...eye(172, 126, 62, 24, { iris: '#ffd21c', size: 0.54, look: [-0.28, 0.14] }),
    { way: [[82, 96, 66, 7], [108, 106, 84, 11], [138, 126, 94, 8]], colour: DEEP, tip: DEEP, groove: [7, 1.4] }, { way: [[208, 88, 66, 8], [178, 102, 90, 13], [144, 126, 96, 8]], colour: DEEP, tip: DEEP, groove: [7, 1.4] },
  ],
  jaw: [
    { way: [[102, 206, 66, 9], [118, 232, 70, 14], [146, 240, 72, 16], [174, 232, 70, 14], [190, 204, 66, 9]], colour: '#d9c8ff' },
    tooth(120, 224, 82, 8, 120, 204), tooth(168, 224, 82, 8, 170, 204), ...[136, 152].map((x) => tooth(x, 230, 84, 6, x, 219)),
    ...tufts([[124, 242, 70, 1.9, 0.8], [168, 242, 70, 1.3, 0.8], [146, 246, 72, 1.57, 1]], 14, 32),
  ],
  lid: [],
};
parts.lid = lids(parts.head, LIGHT, '#24105c');
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { body: [186, 340], cloud: [186, 150, 'body'], bolts: [176, 120, 'head'], farArm: [250, 224, 'body'], arm: [124, 226, 'body'], head: [180, 200, 'body'], jaw: [150, 196, 'head'], lid: [0, 0, 'head'] } }, 26, 22);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { cloud: [0, -3, 3], head: [0, 3, -2], jaw: [0, 3], farArm: [0, 0, -7], arm: [0, 0, 7] },
  hit: { cloud: [6, 0, 6], head: [4, 0, 8], jaw: [0, 10], farArm: [0, 0, -24], arm: [0, 0, 24] },
  win: { cloud: [0, -6, 0, 1.06], head: [0, -6, 6], jaw: [0, 12], farArm: [-6, 0, 30], arm: [10, 0, -34] },
  die: { body: [0, 0, 10], cloud: [4, 8, 12], head: [0, 4, 12], jaw: [0, 13], farArm: [0, 0, -50], arm: [0, 0, 50] },
};
