// The thunder bear: wears the storm as a mane, and swims as bears do, paw by paw. Where he beats his chest, it thunders.
import { egg, eye, flame, lids, shifted, tooth } from '../shapes.mjs';

export const size = [500, 412];
const FUR = '#6a3ad6', DEEP = '#45209e', LIGHT = '#a98aff', CLOUD = '#8d9ad8', PUFF = '#e8f0ff', CLAW = '#e6fbff';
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
/** An open paw that reaches to where the angle points. */
const paw = (x, y, z, angle, r = 26, tip = LIGHT) => {
  const at = (far, side) => [x + Math.cos(angle) * far - Math.sin(angle) * side, y + Math.sin(angle) * far + Math.cos(angle) * side];
  const toes = [-1.5, -0.5, 0.5, 1.5].map((i) => [r * (0.78 - 0.07 * i * i), i * r * 0.5]);
  return [
    { way: [[x, y, z, r]], colour: FUR },
    ...toes.map(([far, side]) => tooth(...at(far + r * 0.16, side * 1.05), z + 8, r * 0.29, ...at(far + r * 0.95, side * 1.25), CLAW)),
    ...toes.map(([far, side]) => ({ way: [[...at(far * 0.6, side * 0.9), z + 12, r * 0.36], [...at(far, side), z + 12, r * 0.36]], colour: FUR, tip, blend: 3 })),
  ];
};
const parts = {
  cloud: [
    ...[[84, 176, 0, 24], [62, 142, 0, 26], [92, 96, 0, 34], [278, 96, 0, 38], [186, 50, 0, 40], [132, 60, 2, 34], [240, 60, 2, 38], [306, 140, 0, 36], [326, 178, 0, 24], [296, 186, 2, 26]].map(([x, y, z, r]) => puff(x, y, z, r)),
    ...[[74, 118, 22, 24], [104, 76, 24, 25], [148, 42, 26, 27], [196, 28, 26, 28], [238, 40, 28, 28], [276, 70, 26, 27], [306, 112, 26, 27], [326, 152, 22, 20], [54, 146, 20, 17], [216, 62, 34, 22], [168, 62, 34, 20]].map(([x, y, z, r]) => puff(x, y, z, r, PUFF)),
  ],
  bolts: [
    ...bolt([[120, 66], [86, 36], [100, 24], [52, -4]], 12, 10), ...bolt([[250, 64], [292, 34], [276, 20], [326, -6]], 13, 10),
  ],
  farLeg: [
    limb([[322, 268, -20, 42], [372, 262, -16, 32], [398, 232, -12, 25]], DEEP, FUR),
    ...paw(404, 218, -8, -1.1, 24),
  ],
  farArm: [
    limb([[132, 226, -6, 32], [76, 246, 0, 30], [30, 230, 6, 25]], DEEP, FUR),
    ...tufts([[96, 262, 4, 1.9, 0.9], [72, 270, 4, 2.1, 0.9]], 13, 34, DEEP, FUR),
    ...paw(12, 222, 10, 3.6),
  ],
  body: [
    ...tufts([[352, 252, -4, -0.5, 0.9], [362, 268, -4, -0.1, 1]], 15, 40),
    { way: egg(252, 258, 4, 106, 70, 0.36), colour: FUR, groove: [23, 1.6] },
    { way: egg(226, 288, 34, 72, 36, 0.36), colour: '#d9c8ff', tip: '#d9c8ff', blend: 14 },
    ...bolt([[286, 204], [250, 236], [276, 242], [236, 286]], 12, 84),
  ],
  leg: [
    limb([[314, 298, 22, 44], [350, 336, 30, 34], [392, 330, 30, 26]]),
    ...tufts([[330, 346, 34, 2.0, 0.9], [352, 358, 34, 1.7, 0.9]], 14, 34),
    ...paw(408, 324, 34, -0.35, 25),
  ],
  arm: [
    limb([[176, 246, 40, 36], [160, 300, 52, 32], [118, 330, 58, 25]]),
    ...tufts([[186, 300, 50, 0.6, 0.9], [182, 320, 52, 0.9, 0.9], [164, 334, 54, 1.3, 0.8]], 14, 36),
    ...paw(100, 338, 66, 2.7, 27),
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
export const { layers, joints } = shifted({ layers: parts, joints: { cloud: [186, 150, 'body'], bolts: [176, 120, 'head'], farLeg: [322, 268, 'body'], farArm: [132, 226, 'body'], body: [230, 250], leg: [314, 298, 'body'], arm: [176, 246, 'body'], head: [180, 200, 'body'], jaw: [150, 196, 'head'], lid: [0, 0, 'head'] } }, 40, 22);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, -4, 2], cloud: [0, -3, 3], head: [0, 3, -3], jaw: [0, 3], farArm: [0, 0, -16], arm: [0, 0, 18], farLeg: [0, 0, 13], leg: [0, 0, -13] },
  hit: { cloud: [6, 0, 6], head: [4, 0, 8], jaw: [0, 10], farArm: [0, 0, 20], arm: [0, 0, 24], leg: [0, 0, -14] },
  win: { cloud: [0, -6, 0, 1.06], head: [0, -6, 6], jaw: [0, 12], farArm: [0, 0, 24], arm: [0, 0, 40], farLeg: [0, 0, -10], leg: [0, 0, 10] },
  die: { body: [0, 0, 10], cloud: [4, 8, 12], head: [0, 4, 12], jaw: [0, 13], farArm: [0, 0, -40], arm: [0, 0, -46], farLeg: [0, 0, -30], leg: [0, 0, 26] },
};
