// The chief of the tribes: a sea ogre who wants the whole sea for himself, and beats the ground with his maul.
import { egg, eye, fist, flame, lids, moved, shifted, tooth } from '../shapes.mjs';

export const size = [396, 380];
const SKIN = '#2b7bea', DEEP = '#1c55c4', PALE = '#6fc0ff', RED = '#e8241c', GOLD = '#ffb41e';
const deg = Math.PI / 180;
/** A feather: vane with barbs, quill, and an end of another colour. */
const feather = (lean, long, r, z, colour, tip, end) => {
  const [x, y] = [176, 156], way = [], steps = [0.3, 0.46, 0.62, 0.76, 0.88, 0.96, 1], wide = [0.5, 0.82, 1, 1, 0.78, 0.42, 0.06];
  for (const [i, t] of steps.entries()) {
    const a = (lean * (0.92 + 0.14 * t * t) - 90) * deg;
    way.push([x + Math.cos(a) * long * t, y + Math.sin(a) * long * t, z - t * t * 10, r * wide[i]]);
  }
  const bit = (from, to, r, up) => way.slice(from, to).map(([x, y, z, w], i, all) => [x, y, z + up * w, r(i / (all.length - 1), w)]);
  return [
    { way, colour, tip, flat: 0.62, groove: [13, 2.2] },
    { way: bit(4, 7, (_t, w) => w * 1.05 + 0.6, 0), colour: end, paint: true },
    { way: bit(0, 6, (t) => 3.2 - 2 * t, 0.56), colour: '#ffe9c0', tip: '#ffffff' },
  ];
};
const fan = (angles, long, r, z, ...rest) => angles.flatMap((a, i) => feather(a, long - Math.abs(a) * 0.12, r, z + i * 5, ...rest));
const EYES = [[80, 149, 52, 20], [138, 149, 62, 27]];
const SKULL = [
  { way: egg(168, 176, 10, 76, 66, 0.1), colour: SKIN },
  { way: [[118, 198, 30, 38], [150, 212, 34, 42]], colour: SKIN, blend: 20 },
  // ear with a ring
  { way: [[232, 166, 34, 16], [252, 148, 30, 12], [268, 126, 24, 2]], colour: SKIN, tip: PALE, blend: 6 },
  { way: [[240, 188, 46, 5], [250, 200, 46, 5], [242, 212, 46, 5], [232, 202, 46, 5], [240, 188, 46, 5]], colour: GOLD, tip: '#ffe07a' },
];
const PAINT = [0, 1, 2].map((i) => ({ way: [[176 + i * 15, 176 + i * 2, 0, 3], [172 + i * 15, 192, 0, 5.5], [178 + i * 15, 208 - i * 3, 0, 2]], colour: i === 1 ? RED : '#ffffff', paint: true }));
const NOSE = [
  { way: [[88, 176, 62, 17], [118, 174, 62, 17]], colour: SKIN, tip: SKIN, blend: 10 },
  { way: [[102, 158, 58, 15], [102, 172, 70, 18]], colour: PALE, blend: 10 },
  { way: [[88, 182, 0, 4.5]], colour: '#12307a', paint: true, gloss: 0 }, { way: [[114, 183, 0, 5]], colour: '#12307a', paint: true, gloss: 0 },
];
/** A band of gold with a shell. */
const BAND = [
  { way: [[68, 104, 46, 14], [110, 92, 74, 17], [168, 88, 72, 17], [226, 108, 40, 14]], colour: GOLD, tip: '#ff9a14' },
  ...[[80, 100, 62], [142, 86, 92], [172, 87, 88], [202, 95, 74]].map(([x, y, z], i) => ({ way: [[x, y, z, 7.5]], colour: i % 2 ? '#19c2b0' : RED, gloss: 1.8 })),
  ...[-2, 2, -1, 1, 0].map((i) => ({ way: [[110, 102, 96, 6], [110 + i * 13, 76 + Math.abs(i) * 7, 98 - Math.abs(i) * 3, 10]], colour: '#ffd9b0', tip: '#fff8ec', blend: 1 })),
  { way: [[110, 104, 106, 9]], colour: '#ffffff', gloss: 1.8 },
];
const parts = {
  feathers: [
    ...fan([-84, 86, -60, 61, -36, 37, -12, 12], 166, 23, 0, '#a80c20', '#ff3a24', '#fff2d8'),
    ...fan([-72, 73, -48, 49, -24, 25, 0], 134, 20, 44, '#e05a00', '#ffd23c', '#e8241c'),
  ],
  farArm: [
    { way: [[226, 236, -20, 26], [266, 258, -16, 24], [282, 290, -10, 20]], colour: DEEP, tip: SKIN },
    { way: [[272, 270, 6, 22], [277, 280, 6, 22]], colour: GOLD, tip: '#ffd870' },
    ...fist(284, 304, 0, -1, SKIN, PALE),
  ],
  body: [
    { way: [[208, 296, -20, 26], [214, 320, -16, 22]], colour: DEEP }, { way: [[196, 328, -4, 16], [218, 330, -6, 16]], colour: SKIN },
    { way: [[146, 298, -12, 28], [138, 320, -8, 23]], colour: SKIN }, { way: [[112, 329, 4, 16], [142, 330, 2, 17]], colour: SKIN, blend: 4 },
    { way: egg(182, 258, 0, 62, 54), colour: SKIN },
    { way: egg(166, 268, 22, 40, 34), colour: PALE, blend: 14 },
    ...[-2, -1, 0, 1, 2].map((i) => ({ way: flame(174 + i * 21, 288 - Math.abs(i) * 3, Math.PI / 2 - i * 0.12, 40, 0.3, 14, 34 - Math.abs(i) * 5, 0), colour: i % 2 ? RED : GOLD, tip: i % 2 ? '#ff7a3c' : '#ffe68a', groove: [6, 1] })),
    { way: [[122, 284, 24, 7], [172, 296, 42, 8], [228, 284, 24, 7]], colour: '#7a3a14', tip: '#a85a20' },
  ],
  head: [
    ...SKULL,
    // the mouth
    { way: egg(126, 214, 0, 54, 22, 0.06), colour: '#5a0820', dig: 14, gloss: 0.3 },
    ...[96, 114, 133, 152].map((x, i) => tooth(x, 198 + i, 52, 7, x - 1, 212 + i)),
    ...PAINT, ...NOSE,
    ...EYES.flatMap((it, i) => eye(...it, { iris: '#ffb01c', size: [0.56, 0.54][i], look: [[-0.2, 0.12], [-0.26, 0.1]][i] })),
    // brow
    { way: [[52, 112, 60, 7], [80, 122, 80, 11], [106, 138, 92, 9], [138, 121, 92, 12], [180, 108, 66, 9]], colour: DEEP, tip: SKIN, blend: 4 },
    ...BAND,
  ],
  jaw: [
    { way: [[172, 220, 40, 22], [142, 240, 52, 25], [104, 238, 52, 23], [80, 222, 44, 14]], colour: SKIN, blend: 4 },
    { way: egg(118, 246, 62, 26, 14), colour: PALE, blend: 12 },
    tooth(84, 220, 66, 13, 70, 176), tooth(158, 222, 66, 14, 164, 172),
    ...[104, 122, 139].map((x) => tooth(x, 224, 66, 7, x, 210)),
    { way: [[80, 222, 62, 8], [116, 231, 76, 9], [164, 222, 64, 8]], colour: PALE, tip: PALE, blend: 3 },
  ],
  // the face of one who has been hit: his eyes are wide, and his jaw has dropped
  gasp: [
    ...SKULL,
    { way: [[172, 224, 40, 24], [146, 254, 52, 25], [108, 256, 52, 24], [82, 232, 44, 16]], colour: SKIN, blend: 6 },
    ...PAINT,
    { way: egg(122, 230, 0, 29, 30), colour: '#5a0820', tip: '#34041a', dig: 16, gloss: 0.3 },
    { way: [[108, 252, 84, 9], [134, 252, 84, 9]], colour: '#ff6a7c', tip: '#ff8a94', flat: 0.5 },
    tooth(82, 240, 66, 12, 68, 200), tooth(162, 240, 66, 13, 170, 196),
    ...NOSE,
    ...EYES.flatMap(([x, y, z, r]) => eye(x, y - 3, z, r * 1.2, { iris: '#ffb01c', size: 0.34, look: [-0.08, 0.04] })),
    // brows
    { way: [[50, 124, 64, 4], [66, 112, 80, 7], [88, 114, 88, 5]], colour: DEEP, tip: SKIN }, { way: [[120, 112, 92, 5], [146, 106, 98, 9], [178, 120, 76, 6]], colour: DEEP, tip: SKIN },
    ...BAND,
  ],
  lid: [],
  // he roars with laughter: his eyes are squeezed, and his mouth is wide open
  glad: [
    ...SKULL,
    { way: [[176, 222, 40, 24], [148, 256, 52, 26], [106, 258, 52, 25], [76, 230, 44, 17]], colour: SKIN, blend: 6 },
    ...PAINT,
    { way: egg(122, 226, 0, 49, 32), colour: '#5a0820', tip: '#34041a', dig: 16, gloss: 0.3 },
    { way: [[100, 250, 78, 11], [140, 250, 78, 11]], colour: '#ff6a7c', tip: '#ff8a94', flat: 0.5 },
    ...[98, 115, 132, 149].map((x) => tooth(x, 198, 60, 8, x, 216)),
    tooth(78, 236, 66, 13, 62, 190), tooth(168, 236, 66, 14, 178, 186),
    ...NOSE,
    ...EYES.flatMap(([x, y, z, r]) => [
      { way: [[x, y, z, r * 1.08]], colour: PALE, flat: 0.82 },
      { way: [[-0.72, 0.36, 0.72], [-0.4, -0.22, 0.94], [0, -0.44, 1], [0.4, -0.22, 0.94], [0.72, 0.36, 0.72]].map(([a, b, c]) => [x + a * r, y + b * r, z + c * r, r * 0.17]), colour: '#0c2a70' },
    ]),
    // brows
    { way: [[50, 126, 64, 4], [66, 113, 80, 8], [90, 114, 88, 5]], colour: DEEP, tip: SKIN }, { way: [[118, 114, 92, 5], [146, 106, 98, 10], [180, 121, 76, 6]], colour: DEEP, tip: SKIN },
    ...BAND,
  ],
  maul: [
    { way: [[86, 326, 40, 9], [56, 250, 44, 9], [22, 152, 40, 10]], colour: '#8a4a1c', tip: '#b8702c', groove: [5, 1.4] },
    ...moved([
      { way: egg(36, 128, 50, 33, 28, 1.35), colour: '#7d8aa8', tip: '#a8b6d0' },
      ...[[8, 124, -14, 116], [18, 100, 6, 72], [46, 98, 54, 66], [60, 122, 84, 108]].map(([x, y, a, b]) => tooth(x, y, 62, 8, a, b, '#ffd870')),
      { way: [[12, 150, 66, 5], [38, 154, 78, 5], [64, 142, 66, 5]], colour: RED }, { way: [[16, 158, 64, 4], [40, 162, 76, 4], [64, 150, 64, 4]], colour: GOLD },
    ], -20, -2),
    { way: [[136, 262, 40, 26], [98, 280, 50, 23], [74, 266, 56, 19]], colour: SKIN },
    { way: [[94, 280, 70, 17], [88, 276, 70, 17]], colour: GOLD, tip: '#ffd870' },
    ...fist(58, 254, 58, 1, SKIN, PALE),
  ],
};
parts.lid = lids(parts.head, PALE, '#0c2a70');
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { body: [182, 330], feathers: [176, 150, 'head'], head: [190, 236, 'body'], jaw: [176, 214, 'head'], gasp: [190, 236, 'head'], lid: [0, 0, 'head'], glad: [190, 236, 'head'], farArm: [230, 238, 'body'], maul: [150, 262, 'body'] } }, 40, 20);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { head: [0, -3, -3], feathers: [0, 0, 4], jaw: [0, 3], farArm: [0, 0, -8], maul: [0, 0, -5] },
  hit: { body: [8, 0, 4], head: [0, 0, 8], feathers: [0, 0, 10], farArm: [0, 0, -22], maul: [0, 0, -12] },
  win: { body: [0, 0, 6], head: [0, -4, 6], feathers: [0, 0, -4], farArm: [0, -6, -84], maul: [-26, 34, -4] },
  strike: { body: [-10, 6, -9], head: [0, 6, -6], feathers: [0, 0, -8], jaw: [0, 20], farArm: [0, 0, -46], maul: [-16, 0, -46] },
  die: { body: [0, 0, 14], head: [0, 0, 10], feathers: [0, -2, 6], farArm: [0, 0, -30], maul: [-10, 6, -34] },
};
