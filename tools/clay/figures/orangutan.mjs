// The king of the jungle: swings in on his vine, and won't let go of the coin.
import { egg, eye, flame, lids, moved, shifted } from '../shapes.mjs';

export const size = [404, 392];
const FUR = '#f0600c', DARK = '#b8340a', LIGHT = '#ffab3a', SKIN = '#7a3f4a', CHEEK = '#8c3020', FACE = '#f2b083', LEAF = '#1f9a3c', LIME = '#b6f04a';
/** Long hair that hangs along an arm or round a body. */
const mop = (spots, r, long, { colour = FUR, tip = LIGHT, bend = 0.35 } = {}) => spots.map(([x, y, z, a, l = 1], i) => ({ way: flame(x, y, a, long * l, i % 2 ? bend : -bend, r, z, 4), colour, tip, blend: 3, groove: [7, 1.6] }));
const limb = (way, colour = FUR, tip = FUR) => ({ way, colour, tip, groove: [15, 1.8] });
const leaf = (x, y, angle, long, r, z, colour = LEAF, tip = LIME) => {
  const way = flame(x, y, angle, long, 0.3, r, z, 2);
  return [{ way, colour, tip, flat: 0.5 }, { way: way.slice(0, 6).map(([x, y, z, w], i) => [x, y, z + w * 0.44, 2.2 - i * 0.3]), colour: '#e8ff9a' }];
};
const D = Math.PI / 2;
const parts = {
  farArm: [
    limb([[222, 232, 0, 28], [272, 214, 2, 26], [308, 172, 4, 23], [312, 118, 8, 18], [300, 84, 10, 15]], DARK, FUR),
    ...mop([[256, 234, 4, 1.3, 0.9], [284, 218, 8, 1.0, 1], [308, 196, 10, 0.8, 1.05], [322, 166, 10, 0.75, 1], [324, 134, 10, 0.7, 0.85]], 13, 46),
    { way: [[294, 20, 12, 6], [300, 60, 14, 7], [292, 100, 30, 7], [290, 136, 34, 6.5], [276, 168, 30, 5.5], [284, 190, 28, 4.5], [298, 182, 28, 3.5], [292, 170, 28, 2]], colour: '#2f7a2a', tip: '#8ad43a', groove: [5, 1.4] },
    ...leaf(294, 26, -2.6, 44, 12, 16), ...leaf(296, 22, -0.5, 44, 12, 18), ...leaf(295, 24, -1.55, 30, 10, 20), ...leaf(288, 142, 2.7, 32, 9, 36),
    { way: [[302, 76, 22, 17]], colour: SKIN, blend: 3 },
    ...[0, 1, 2, 3].map((i) => ({ way: [[316, 62 + i * 9, 26, 6], [298, 60 + i * 9, 36, 6.8], [286, 64 + i * 9, 28, 5.5]], colour: SKIN, tip: '#a8606a', blend: 1 })),
  ],
  body: [
    limb([[214, 296, 0, 28], [250, 312, 10, 23], [238, 334, 14, 18]], DARK, FUR), { way: [[240, 342, 24, 14], [208, 346, 28, 13]], colour: SKIN, tip: '#a8606a' },
    ...[0, 1, 2].map((i) => ({ way: [[212, 341 + i * 6, 36, 6], [200, 341 + i * 6, 36, 6]], colour: SKIN, tip: '#a8606a' })),
    { way: egg(184, 256, 4, 66, 60, D), colour: DARK, tip: FUR, groove: [23, 1.8] },
    ...mop([[128, 262, 20, 2.1, 0.9], [236, 260, 18, 0.9, 1], [140, 290, 28, 2, 0.8], [232, 288, 26, 1.1, 0.9]], 16, 44, { colour: DARK, tip: FUR }),
    { way: egg(166, 284, 36, 40, 36), colour: '#d9784a', tip: '#e89a62', blend: 12 },
    limb([[154, 304, 26, 28], [116, 316, 34, 24], [130, 338, 36, 18]], FUR, FUR), { way: [[130, 343, 46, 15], [94, 346, 48, 14]], colour: SKIN, tip: '#a8606a' },
    ...[0, 1, 2].map((i) => ({ way: [[98, 340 + i * 6.5, 56, 6.5], [85, 340 + i * 6.5, 56, 6.5]], colour: SKIN, tip: '#a8606a' })),
  ],
  head: [
    // hair that stands round the head
    ...mop([[226, 196, 0, 0.9, 1.1], [238, 172, 0, 0.3, 1.1], [236, 146, 0, -0.2, 1], [222, 122, 0, -0.6], [100, 196, 0, 2.2, 0.8], [92, 176, 0, 2.7, 0.7], [92, 146, 0, 3.4, 0.8], [106, 122, 0, 3.8, 0.8]], 17, 52, { colour: DARK, tip: FUR }),
    { way: egg(166, 158, 8, 70, 62), colour: FUR, groove: [21, 1.6] },
    // the great cheeks
    { way: egg(226, 176, 28, 54, 42, D - 0.1), colour: CHEEK, flat: 0.75 }, { way: egg(212, 178, 40, 42, 32, D - 0.1), colour: '#d0683c', blend: 16, flat: 0.7 },
    { way: egg(92, 176, 18, 50, 29, D + 0.1), colour: CHEEK, flat: 0.8 }, { way: egg(100, 178, 30, 38, 20, D + 0.1), colour: '#d0683c', blend: 12, flat: 0.7 },
    // face and muzzle
    { way: egg(150, 146, 36, 50, 34), colour: FACE, blend: 4 },
    { way: egg(142, 198, 38, 58, 40), colour: FACE, blend: 12 },
    { way: [[112, 172, 84, 7], [132, 164, 90, 9], [154, 172, 84, 7]], colour: FACE, blend: 8 },
    { way: egg(124, 176, 0, 5, 3.4, 0.4), colour: '#5a2430', paint: true, gloss: 0 }, { way: egg(141, 176, 0, 5, 3.4, -0.4), colour: '#5a2430', paint: true, gloss: 0 },
    { way: [[92, 192, 0, 5], [112, 206, 0, 14], [142, 212, 0, 20], [174, 204, 0, 14], [194, 186, 0, 5]], colour: '#5a0820', dig: 12, gloss: 0.3 },
    ...[106, 121, 137, 154, 170].map((x, i) => ({ way: [[x, 199 + [0, 3, 4, 2, -2][i], 74, 7], [x, 206 + [0, 3, 4, 2, -2][i], 76, 6.5]], colour: '#fffaf0', tip: '#ffffff' })),
    ...eye(120, 140, 60, 18, { iris: '#38a83a', size: 0.56, look: [-0.24, 0.1] }),
    ...eye(168, 140, 64, 22, { iris: '#38a83a', size: 0.54, look: [-0.28, 0.1] }),
    { way: [[92, 118, 66, 7], [116, 111, 84, 10], [143, 127, 92, 9], [170, 105, 88, 12], [204, 114, 70, 7]], colour: FUR, tip: FUR, blend: 3, groove: [7, 1.6] },
  ],
  jaw: [
    { way: [[98, 206, 74, 7], [118, 226, 80, 13], [146, 233, 82, 15], [174, 222, 80, 13], [192, 198, 74, 7]], colour: FACE, blend: 3 },
    ...mop([[112, 232, 74, 1.9, 0.7], [178, 230, 74, 1.3, 0.8], [128, 240, 80, 1.75, 0.9], [162, 240, 80, 1.4, 0.95], [145, 242, 84, 1.57, 1.1]], 13, 46),
  ],
  lid: [],
  crown: moved([
    ...[-78, 78, -54, 54, -28, 28, 0].flatMap((a, i) => leaf(160 + a * 0.62, 104 + Math.abs(a) * 0.1, ((a * 0.8 - 90) * Math.PI) / 180, 84 - Math.abs(a) * 0.25, 17, i * 6)),
    { way: [[96, 114, 40, 9], [130, 102, 54, 11], [176, 100, 56, 11], [222, 116, 40, 9]], colour: '#ffb41e', tip: '#ff9a14' },
    ...[0, 1, 2, 3, 4].map((i) => i * 1.257 - 1.4).map((a) => ({ way: [[208, 102, 70, 6], [208 + Math.cos(a) * 20, 102 + Math.sin(a) * 20, 72, 13]], colour: '#e0186c', tip: '#ff7ab8', flat: 0.6 })),
    { way: [[208, 102, 80, 6], [198, 88, 90, 4]], colour: '#ffe03a', tip: '#fff6a0' },
  ], 0, -9),
  arm: [
    limb([[130, 264, 40, 24], [104, 288, 62, 26], [76, 296, 74, 23], [76, 272, 80, 18]]),
    ...mop([[120, 296, 66, 1.2, 0.8], [98, 308, 74, 1.5, 0.9], [74, 310, 80, 1.8, 0.8]], 14, 36),
    { way: [[50, 232, 80, 36]], colour: '#e08a00', flat: 0.25 }, { way: [[50, 232, 86, 28]], colour: '#ffd23c', flat: 0.2, gloss: 1.8 },
    ...[0, 1, 2, 3, 4].map((i) => i * 1.257 - 1.57).map((a) => ({ way: [[50, 232, 92, 8], [50 + Math.cos(a) * 18, 232 + Math.sin(a) * 18, 90, 2]], colour: '#fff0a0', blend: 1 })),
    { way: [[80, 262, 92, 18]], colour: SKIN, blend: 3 },
    ...[0, 1, 2, 3].map((i) => ({ way: [[82 - i * 9, 256 + i * 5, 100, 7.5], [72 - i * 9, 240 + i * 6, 106, 6.5]], colour: SKIN, tip: '#a8606a', blend: 1 })),
  ],
};
parts.lid = lids(parts.head, '#d98a5c', '#7a3020');
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { body: [300, 40], farArm: [300, 40, 'body'], head: [180, 214, 'body'], jaw: [146, 196, 'head'], lid: [0, 0, 'head'], crown: [160, 104, 'head'], arm: [134, 256, 'body'] } }, 14, 16);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, 0, 5], head: [0, 0, -5], jaw: [0, 3], crown: [0, 0, 2], arm: [0, 0, 6] },
  hit: { body: [0, 0, -7], head: [0, 0, 9], jaw: [0, 12], crown: [0, -8, 8], arm: [0, 0, -14] },
  win: { body: [0, 0, 4], head: [0, 0, 5], jaw: [0, 13], arm: [0, -6, 24] },
  die: { body: [0, 10, -10], head: [0, 0, 12], jaw: [0, 15], crown: [10, -24, 26], arm: [0, 0, -34] },
};
