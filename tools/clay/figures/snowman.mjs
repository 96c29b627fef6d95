// The snowman: the jewels that the sea has lost grow in his belly, and he throws snow at whoever comes near them.
import { egg, eye, laughingEye, lids, shifted, tooth } from '../shapes.mjs';

export const size = [404, 430];
const SNOW = '#eef8ff', ICE = '#a8dcff', BLUE = '#2a3f9c', RED = '#e8202c', WOOD = '#7a4420';
const ball = (x, y, z, r) => ({ way: [[x, y, z, r]], colour: SNOW, gloss: 0.6 });
const lumps = (spots) => spots.map(([x, y, z, r]) => ({ way: [[x, y, z, r]], colour: SNOW, blend: 9, gloss: 0.6 }));
const twig = (way) => ({ way, colour: WOOD, tip: '#a8682c', groove: [5, 1.6] });
const crystal = (x, y, z, r, angle, long, colour, tip) => {
  const at = (t, w, up = 0) => [x + Math.cos(angle) * long * t, y + Math.sin(angle) * long * t, z + up, r * w];
  return [
    { way: [at(0, 0.7), at(0.15, 0.78), at(0.3, 0.86), at(0.45, 0.93), at(0.6, 1), at(0.7, 0.75), at(0.8, 0.5), at(0.9, 0.26), at(1, 0.04)], colour, tip, gloss: 1.6, facets: 3, glow: 0.15 },
  ];
};
const SKULL = [ball(172, 128, 6, 68), ...lumps([[224, 152, 28, 24], [128, 168, 30, 22], [208, 178, 26, 20]])];
const CHIN = { way: [[110, 176, 58, 10], [130, 204, 62, 18], [160, 214, 64, 21], [194, 202, 62, 18], [214, 172, 56, 10]], colour: SNOW, blend: 6, gloss: 0.6 };
const CARROT = [
  { way: [[150, 140, 62, 17], [118, 144, 78, 16], [76, 146, 82, 11], [28, 134, 80, 1]], colour: '#ff7a10', tip: '#ffb03a' },
  ...[132, 108, 84].map((x) => ({ way: [[x, 134, 0, 1.4], [x + 3, 142, 0, 1.6]], colour: '#c44a00', paint: true })),
];
const SOCKETS = [{ way: egg(124, 112, 0, 22, 24), colour: '#3a62d8', dig: 8 }, { way: egg(186, 112, 0, 27, 28), colour: '#3a62d8', dig: 8 }];
const EYES = [[124, 114, 50, 17], [184, 114, 54, 21]];
/** Brows of one who doesn't scowl. */
const RAISED = [twig([[96, 94, 66, 4], [114, 80, 80, 7], [138, 82, 86, 5]]), twig([[162, 80, 88, 5], [190, 72, 86, 8], [222, 88, 66, 5]])];
const parts = {
  snowball: [ball(332, 82, 4, 39), ...lumps([[312, 62, 24, 12], [350, 96, 26, 12], [342, 58, 24, 10], [310, 96, 24, 11]])],
  farArm: [
    twig([[232, 214, 0, 10], [276, 190, 4, 9], [306, 146, 6, 8], [322, 112, 8, 6]]), twig([[300, 158, 6, 6], [322, 160, 6, 5], [336, 152, 6, 2]]),
    { way: [[318, 116, 20, 14], [312, 108, 26, 13]], colour: RED, tip: '#ff5a4a' }, { way: [[306, 112, 34, 8], [300, 92, 40, 7.5]], colour: RED, tip: '#ff5a4a' }, { way: [[326, 116, 34, 8], [344, 108, 42, 7.5]], colour: RED, tip: '#ff5a4a' }, { way: [[318, 110, 42, 8], [322, 92, 52, 7.5]], colour: RED, tip: '#ff5a4a' },
  ],
  scarfTail: [
    { way: [[222, 182, 0, 15], [262, 196, 6, 17], [300, 226, 4, 17], [330, 222, 0, 18], [352, 236, 0, 17]], colour: RED, tip: '#ff4a3a', flat: 0.6, groove: [9, 1.6] },
    ...[[276, 206], [322, 223]].map(([x, y], _i) => ({ way: [[x - 4, y - 22, 0, 4], [x - 4, y + 22, 0, 4]], colour: '#ffffff', paint: true })),
    ...[-1, 0, 1].map((i) => ({ way: [[356, 236 + i * 11, 6, 5], [374, 240 + i * 13, 4, 4]], colour: '#ffffff', tip: ICE })),
  ],
  body: [
    ball(184, 296, 0, 82), ball(182, 218, 8, 62), ...lumps([[112, 330, 20, 24], [256, 334, 18, 26], [186, 362, 24, 26], [140, 358, 22, 20], [232, 360, 22, 20], [248, 262, 24, 16]]),
    // the geode
    { way: egg(166, 292, 0, 50, 44, 0.2), colour: '#4a6ae0', dig: 26, gloss: 1.2 },
    { way: egg(166, 294, 0, 40, 34, 0.2), colour: BLUE, paint: true },
    ...[[166, 276, 46, 10, -1.57, 46, '#ff8a00', '#fff0a0'], [150, 282, 48, 10, -2.25, 48, '#0a9cff', '#c4f4ff'], [184, 282, 48, 10, -0.88, 48, '#a01cf0', '#f0b4ff'],
      [146, 298, 54, 10, -2.85, 46, '#0ab45a', '#c0ffd8'], [190, 298, 54, 10, -0.28, 46, '#ff2a8c', '#ffd0ea'],
      [167, 328, 66, 16, -1.57, 82, '#e8001c', '#ff9a8a'], [148, 326, 68, 11, -2.15, 48, '#ff8a00', '#fff0a0'], [188, 326, 68, 11, -0.95, 48, '#0ab45a', '#c0ffd8'],
      [134, 324, 70, 8, -2.6, 30, '#a01cf0', '#f0b4ff'], [202, 324, 70, 8, -0.5, 30, '#0a9cff', '#c4f4ff']].flatMap((c) => crystal(...c)),
    { way: [[128, 322, 40, 14], [150, 336, 56, 15], [184, 336, 56, 15], [206, 322, 40, 14]], colour: SNOW, blend: 4, gloss: 0.6 },
  ],
  head: [
    ...SKULL, ...SOCKETS,
    ...EYES.flatMap((it, i) => eye(...it, { iris: '#18c4f0', size: [0.6, 0.58][i], look: [[-0.2, 0.1], [-0.28, 0.1]][i] })),
    twig([[92, 84, 66, 5], [118, 92, 80, 8], [146, 108, 88, 6]]), twig([[226, 74, 62, 5], [190, 86, 82, 9], [158, 106, 90, 6]]), twig([[206, 80, 78, 4], [212, 62, 78, 2]]),
    // the grin
    { way: [[106, 160, 0, 4], [128, 178, 0, 11], [158, 186, 0, 15], [192, 176, 0, 11], [216, 152, 0, 4]], colour: '#1c2a7c', dig: 12, gloss: 0.4 },
    ...[[122, 166, 5.5, 20], [138, 170, 6.5, 22], [156, 171, 7, 25], [175, 168, 6.5, 22], [193, 160, 5.5, 19]].map(([x, y, r, l]) => tooth(x, y, 66, r, x, y + l, '#c4f0ff')),
    ...CARROT,
  ],
  jaw: [
    { way: [[112, 172, 60, 6], [132, 196, 66, 13], [160, 204, 68, 16], [192, 194, 66, 13], [214, 166, 58, 6]], colour: SNOW, gloss: 0.6 },
    ...[[134, 190], [150, 194], [168, 193], [184, 188]].map(([x, y]) => tooth(x, y, 80, 5.5, x, y - 11, '#c4f0ff')),
  ],
  // somebody has found one of his jewels: his eyes are wide, and his jaw has dropped
  gasp: [
    ...SKULL, CHIN, ...SOCKETS,
    { way: egg(158, 184, 0, 27, 25), colour: '#1c2a7c', dig: 14, gloss: 0.4 },
    ...[148, 166].map((x) => tooth(x, 168, 66, 7, x, 186, '#c4f0ff')),
    ...EYES.flatMap(([x, y, z, r]) => eye(x, y - 2, z, r * 1.24, { iris: '#18c4f0', size: 0.36, look: [0.1, 0.06] })),
    ...RAISED, ...CARROT,
  ],
  lid: [],
  // he laughs: his eyes are squeezed, and his mouth is wide open
  glad: [
    ...SKULL, CHIN, ...SOCKETS,
    { way: [[112, 164, 0, 6], [134, 180, 0, 20], [160, 186, 0, 25], [188, 176, 0, 20], [212, 154, 0, 6]], colour: '#1c2a7c', dig: 14, gloss: 0.4 },
    { way: [[142, 204, 62, 9], [176, 202, 62, 9]], colour: '#ff5a6c', tip: '#ff8a94', flat: 0.5 },
    ...[[124, 168, 6, 16], [140, 172, 7, 18], [158, 172, 7.5, 20], [177, 168, 7, 18], [194, 160, 6, 16]].map(([x, y, r, l]) => tooth(x, y, 66, r, x, y + l, '#c4f0ff')),
    ...EYES.flatMap((it) => laughingEye(it, SNOW, BLUE)),
    ...RAISED, ...CARROT,
  ],
  scarf: [
    { way: [[110, 196, 40, 13], [140, 218, 62, 17], [184, 224, 68, 18], [228, 208, 54, 16], [246, 186, 36, 12]], colour: RED, tip: RED, groove: [9, 1.8] },
    ...[[130, 212], [172, 224], [214, 214]].map(([x, y]) => ({ way: [[x - 2, y - 20, 0, 4.5], [x + 2, y + 20, 0, 4.5]], colour: '#ffffff', paint: true })),
  ],
  hat: [
    { way: [[196, 56, 6, 42], [208, 20, 10, 43]], colour: BLUE, tip: '#4a62d8' }, { way: egg(210, -2, 24, 42, 17, 0.2), colour: '#3a50c0', tip: '#5a78f0', blend: 3 },
    { way: [[152, 50, 36, 9], [192, 62, 52, 11], [242, 64, 40, 9]], colour: RED, tip: '#ff4a3a' },
    { way: [[112, 62, 24, 9], [146, 72, 52, 12], [196, 80, 62, 13], [248, 84, 46, 12], [280, 78, 20, 9]], colour: BLUE, tip: '#4a62d8' },
    ...[[140, 62, 12], [166, 66, 14], [232, 76, 12]].map(([x, y, r]) => ({ way: [[x, y, 58, r * 0.8], [x + 18, y + 4, 60, r * 0.7]], colour: SNOW, blend: 5, gloss: 0.6 })),
  ],
  arm: [
    twig([[130, 230, 50, 10], [92, 244, 62, 9], [58, 232, 66, 8]]), twig([[96, 244, 62, 5], [86, 262, 62, 4], [74, 268, 62, 1.5]]),
    { way: [[58, 232, 70, 14], [44, 226, 72, 16]], colour: RED, tip: '#ff5a4a' }, { way: [[64, 230, 78, 11], [61, 240, 78, 11]], colour: '#ffffff' },
    { way: [[40, 222, 82, 8], [14, 208, 82, 7.5]], colour: RED, tip: '#ff5a4a', blend: 2 }, { way: [[46, 218, 82, 7], [46, 200, 82, 6.5]], colour: RED, tip: '#ff5a4a', blend: 2 }, { way: [[36, 236, 84, 8], [26, 238, 84, 7]], colour: RED, tip: '#ff5a4a', blend: 2 },
  ],
};
parts.lid = lids(parts.head, '#a8dcff', '#2a3f9c');
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { body: [184, 380], farArm: [232, 214, 'body'], snowball: [322, 108, 'farArm'], scarfTail: [226, 184, 'body'], head: [178, 196, 'body'], jaw: [160, 176, 'head'], gasp: [178, 196, 'head'], lid: [0, 0, 'head'], glad: [178, 196, 'head'], scarf: [182, 200, 'body'], hat: [196, 66, 'head'], arm: [128, 230, 'body'] } }, 12, 36);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. The snowball leaves his hand with a blow; then he has another one. */
export const poses = {
  swim: { head: [0, 0, -4], scarfTail: [0, 0, 7], hat: [0, -2, 3], jaw: [0, 2], farArm: [0, 0, 6], arm: [0, 0, 8] },
  hit: { body: [6, 0, 4], head: [0, 0, 8], scarfTail: [0, 0, -12], hat: [4, -16, 12], jaw: [0, 9], farArm: [0, 0, 16], arm: [0, 0, -14] },
  raise: { body: [6, 0, 7], head: [0, 0, 6], hat: [0, -2, 4], farArm: [4, -14, -8], scarfTail: [0, 0, 8], arm: [0, 0, 26] },
  strike: { body: [-8, 6, -9], head: [-4, 6, -8], hat: [0, -8, -6], jaw: [0, 9], farArm: [0, 8, 52], snowball: [0, 0, 0, 0], scarfTail: [0, 0, -14], arm: [0, 0, -24] },
  win: { head: [0, 0, 7], hat: [0, -10, -6], jaw: [0, 10], farArm: [0, -8, 12], scarfTail: [0, 0, -10], arm: [0, 0, 24] },
  die: { body: [0, 0, 8], head: [-12, -6, -18], hat: [0, -3, 7], jaw: [0, 11], farArm: [8, 0, 40], scarfTail: [0, 0, 24], arm: [-8, 0, -40] },
};
