// The thunder bear: wears the storm as a mane, and lightning for brows. Where he beats his chest, it thunders.
import { DULL, ruff, tuft } from '../shapes/fur.mjs';
import { bolt, puff } from '../shapes/storm.mjs';
import { ball, egg, eye, laughingEye, lids, shifted, struck, tooth } from '../shapes.mjs';

export const size = [480, 446];
const FUR = '#5c38dc', DEEP = '#3419a0', LIGHT = '#a48cff', CREAM = '#fff0d8', SAND = '#ffd8a8', CLOUD = '#9fb4ee', PUFF = '#f2f8ff', CLAW = '#fffaf0', PAD = '#ff8fb4';
/** An arm or a leg, with locks along its lower side, and a paw that shows its pads. */
const limb = (way, paw, r, angle, locks) => {
  const [x, y, z] = paw, toes = [-0.9, -0.3, 0.3, 0.9].map((a) => angle + a * 0.95);
  const at = (a, far) => [x + Math.cos(a) * far, y + Math.sin(a) * far];
  return [
    ...locks.map(([lx, ly, a, long = 34]) => tuft(lx, ly, z - 20, a, long, 14, DEEP, FUR)),
    { way: [...way, [...paw, r * 0.9]], colour: FUR, ...DULL },
    ...locks.map(([lx, ly, a, long = 34]) => tuft(lx - Math.cos(a) * 22, ly - Math.sin(a) * 22, z + 14, a, long, 13, FUR, LIGHT)),
    ...toes.map((a) => tooth(...at(a, r * 1.16), z + 4, r * 0.24, ...at(a, r * 1.86), CLAW)),
    ball(x, y, z + 4, r, FUR, DULL),
    ...toes.map((a) => ball(...at(a, r * 0.92), z + 10, r * 0.36, FUR, { blend: 3, ...DULL })),
    ball(...at(angle + Math.PI, r * 0.16), z + r * 0.86, r * 0.52, PAD, { flat: 0.5, gloss: 0.8 }),
    ...toes.map((a) => ball(...at(a, r * 0.9), z + r * 0.62, r * 0.2, PAD, { flat: 0.8, gloss: 0.8 })),
  ];
};
const EYES = [[186, 158, 66, 27], [254, 156, 70, 33]];
const BROWS = [...bolt([[138, 112], [172, 128], [168, 116], [212, 142]], 11, 104), ...bolt([[310, 100], [268, 122], [270, 108], [222, 140]], 12, 108)].map((l) => ({ ...l, smile: true }));
/** Where they are when he doesn't scowl. */
const RAISED = [...bolt([[144, 128], [166, 108], [174, 118], [206, 112]], 9, 104), ...bolt([[300, 118], [272, 98], [264, 110], [228, 110]], 10, 108)];
const SKULL = [
  ...[[146, 104, 26], [304, 98, 30]].flatMap(([x, y, r]) => [ball(x, y, 0, r, FUR, DULL), ball(x + 2, y + 2, r * 0.8, r * 0.6, PAD, { flat: 0.5, gloss: 0.6 })]),
  ...ruff(226, 172, -8, 82, 66, [-0.35, 3.5], 15, 54, 20, DEEP, FUR),
  ...ruff(226, 166, 4, 74, 58, [-0.2, 3.34], 13, 46, 18, FUR, LIGHT),
  { way: egg(226, 158, 8, 90, 74), colour: FUR, ...DULL },
  ...[-1.9, -1.57, -1.2].map((a, i) => tuft(212 + i * 14, 96, 30, a, 40, 14, FUR, LIGHT)),
  // a mask of pale fur
  ...EYES.map(([x, y, , r]) => ball(x, y + 4, 0, r * 1.42, LIGHT, { paint: true, soft: 8, gloss: 0.2 })),
];
const MUZZLE = { way: egg(206, 206, 42, 56, 40), colour: CREAM, blend: 8, ...DULL };
const NOSE = { way: egg(194, 184, 88, 23, 15, 0.06), colour: '#1c1040', gloss: 2 };
const parts = {
  cloud: [
    ...[[106, 176, 0, 40], [116, 112, 0, 46], [170, 66, 0, 50], [246, 52, 0, 54], [318, 84, 0, 50], [354, 142, 0, 46], [358, 196, 0, 38]].map((it) => puff(...it, CLOUD)),
    ...[[112, 136, 18, 40], [152, 82, 20, 42], [216, 50, 22, 44], [284, 58, 22, 44], [336, 108, 20, 42], [104, 188, 14, 28], [362, 170, 16, 32]].map((it) => puff(...it, PUFF)),
  ],
  bolts: [...bolt([[150, 86], [108, 52], [126, 40], [72, 4]], 14, 40), ...bolt([[310, 82], [356, 48], [338, 36], [396, 2]], 15, 40)],
  farLeg: limb([[276, 358, -10, 38], [306, 380, 10, 32]], [322, 394, 30], 30, -1.0, [[336, 372, 0.4], [344, 390, 0.7]]),
  leg: limb([[184, 360, -10, 38], [154, 384, 16, 33]], [136, 398, 36], 31, -2.1, [[118, 376, 2.8], [112, 394, 2.5]]),
  farArm: limb([[300, 280, 0, 38], [352, 288, 8, 33], [396, 256, 14, 27]], [410, 222, 20], 32, -1.25, [[332, 308, 1.1, 38], [356, 310, 1.0, 40], [382, 296, 0.8, 38], [408, 272, 0.5, 32]]),
  body: [
    ...ruff(230, 306, -6, 76, 70, [-0.5, 3.64], 15, 40, 17, DEEP, FUR),
    { way: egg(230, 304, 0, 86, 78, Math.PI / 2), colour: FUR, ...DULL },
    { way: egg(220, 322, 0, 58, 50, Math.PI / 2), colour: CREAM, paint: true, soft: 5, gloss: 0.25 },
    ...bolt([[246, 268], [202, 314], [236, 318], [206, 366]], 15, 92),
  ],
  arm: limb([[158, 280, 20, 38], [104, 290, 28, 33], [62, 260, 34, 27]], [48, 226, 40], 33, -1.9, [[126, 310, 2.0, 38], [100, 312, 2.1, 40], [74, 298, 2.3, 38], [48, 276, 2.6, 32]]),
  head: [
    ...SKULL, MUZZLE,
    { way: egg(206, 230, 30, 46, 26), colour: '#5a0a34', dig: 18, gloss: 0.3 }, { way: egg(204, 244, 56, 28, 12), colour: '#ff5c7c', tip: '#ff8ca4', blend: 3 },
    tooth(172, 212, 80, 11, 172, 242), tooth(238, 212, 80, 11.5, 240, 243), ...[192, 206, 220].map((x) => tooth(x, 214, 82, 7, x, 227)),
    NOSE,
    ...EYES.flatMap((it) => eye(...it, { iris: '#ffb80c', size: 0.62, look: [-0.18, 0.1] })),
    // brows of lightning
    ...BROWS,
  ],
  gasp: [],
  jaw: [
    ...ruff(206, 252, 52, 34, 10, [0.5, 2.64], 5, 32, 15, SAND, CREAM),
    { way: [[156, 228, 66, 10], [172, 254, 70, 15], [206, 264, 74, 17], [240, 254, 70, 15], [256, 226, 66, 10]], colour: CREAM, ...DULL },
    tooth(178, 248, 84, 9, 178, 226), tooth(232, 248, 84, 9, 234, 226),
  ],
  lid: [],
  // he roars with laughter: his eyes are squeezed, and his mouth is wide open
  glad: [
    ...SKULL,
    ...ruff(206, 268, 52, 40, 12, [0.4, 2.74], 6, 32, 15, SAND, CREAM),
    { way: [[148, 220, 56, 12], [166, 258, 66, 19], [206, 272, 72, 21], [246, 256, 66, 19], [264, 216, 56, 12]], colour: CREAM, ...DULL },
    MUZZLE,
    { way: [[152, 216, 0, 5], [174, 236, 0, 20], [206, 244, 0, 26], [238, 234, 0, 20], [262, 212, 0, 5]], colour: '#5a0a34', dig: 18, gloss: 0.3 },
    { way: [[188, 260, 66, 11], [224, 260, 66, 11]], colour: '#ff5c7c', tip: '#ff8ca4', flat: 0.5 },
    tooth(174, 214, 76, 10, 174, 240), tooth(240, 212, 76, 10.5, 241, 239), ...[191, 207, 223].map((x) => tooth(x, 216, 80, 7.5, x, 231)),
    NOSE,
    ...EYES.flatMap((it) => laughingEye(it, LIGHT, '#24105c', 0.18)),
    ...RAISED,
  ],
};
parts.gasp = [...struck(parts.head), ...RAISED];
parts.lid = lids(parts.head, LIGHT, '#24105c');
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { cloud: [230, 170, 'head'], bolts: [230, 130, 'head'], farLeg: [282, 346, 'body'], farArm: [300, 282, 'body'], body: [230, 300], leg: [182, 348, 'body'], arm: [158, 282, 'body'], head: [228, 230, 'body'], gasp: [228, 230, 'head'], jaw: [206, 222, 'head'], lid: [0, 0, 'head'], glad: [228, 230, 'head'] } }, 8, 10);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, -4, 2], cloud: [0, -3, 3], head: [0, 3, -4], jaw: [0, 3], farArm: [0, 0, -14], arm: [0, 0, -14], farLeg: [0, 0, 13], leg: [0, 0, 13] },
  hit: { cloud: [6, 0, 6], head: [4, 0, 8], jaw: [0, 9], farArm: [0, 0, 22], arm: [0, 0, -22], leg: [0, 0, -14] },
  win: { body: [0, -8], cloud: [0, -8, 0, 1.08], head: [0, -10, 9], jaw: [0, 11], farArm: [6, 0, 34], arm: [-6, 0, -34], farLeg: [0, 0, 10], leg: [0, 0, -10] },
  strike: { body: [-10, 4, -10], cloud: [-4, 0, -6], head: [-6, 6, -8], jaw: [0, 13], arm: [0, 0, -96], farArm: [0, 0, -26], leg: [0, 0, 12], farLeg: [0, 0, 16] },
  die: { body: [0, 0, 10], cloud: [4, 8, 12], head: [0, 4, 12], jaw: [0, 12], farArm: [0, 0, 46], arm: [0, 0, -46], farLeg: [0, 26, 22], leg: [0, 28, -22] },
};
