// The furnace of treasures: a pot-bellied old stove that melts gold, rattles its lid, smokes, hops, and spits out prizes.
import { ball, coin, eye, flame, lids, moved, oval, tooth, tube } from '../shapes.mjs';

export const size = [392, 436];
const RED = '#ff3c1c', WINE = '#d0183c', IRON = '#3a3460', STEEL = '#7c78b0', ASH = '#e6ecff';
const CX = 176;
const steel = { gloss: 1.5 };

/** Tongues of fire, red outside and yellow within. */
const fire = [['#ff3a0c', '#ff8a1c', 1, -30], ['#ff8a10', '#ffc02a', 0.74, -14], ['#ffd028', '#fff8b8', 0.46, 0]].flatMap(([colour, tip, part, z]) =>
  [[112, -2.2, 92, 24], [240, -0.95, 92, 24], [140, -1.9, 118, 28], [212, -1.25, 118, 28], [176, -1.57, 124, 30]].map(([x, a, long, r], i) => ({ way: flame(x, 184, a, long * part + 14, i % 2 ? 0.5 : -0.5, r * part, z), colour, tip, glow: 0.85, gloss: 0.3 })));

const chimney = [
  tube([[262, 236, -30, 24], [312, 214, -30, 24], [320, 150, -30, 24], [320, 92, -30, 24]], IRON, STEEL, steel),
  ...[[320, 160, 29], [320, 86, 33]].map(([x, y, w]) => tube([[x - w, y, -18, 9], [x, y + 6, 0, 10], [x + w, y, -18, 9]], STEEL, ASH, steel)),
];
/** A ball of smoke over the chimney, which the game lets rise. */
const smoke = (r) => [ball(320, 60, 0, r, ASH, { glow: 0.3, gloss: 0.3 }), ball(320 + r * 0.8, 68, -4, r * 0.7, ASH, { blend: 8, glow: 0.3, gloss: 0.3 }), ball(320 - r * 0.8, 66, -4, r * 0.72, ASH, { blend: 8, glow: 0.3, gloss: 0.3 })];

const cover = moved([
  tube([[126, 130, -10, 26], [CX, 116, 0, 40], [226, 130, -10, 26]], RED, RED, steel),
  tube([[92, 146, -6, 11], [130, 154, 18, 13], [CX, 157, 28, 14], [222, 154, 18, 13], [260, 146, -6, 11]], IRON, STEEL, steel),
  tube([[CX, 80, 16, 9], [CX, 66, 18, 17]], IRON, STEEL, { ...steel, blend: 3 }),
], 0, -14);

const foot = (x, out) => [
  tube([[x, 366, -10, 28], [x + out * 10, 392, 0, 24], [x + out * 14, 402, 8, 24]], IRON, IRON, steel),
  ...[-1, 0, 1].map((i) => ball(x + out * 16 + i * 17, 411, 22 - Math.abs(i) * 4, 12, STEEL, { ...steel, blend: 2 })),
];

const trunk = [[CX, 204, 0, 84], [CX, 250, 0, 104], [CX, 284, 0, 110], [CX, 296, 0, 104]];
/** How far the belly bulges at a place. */
const skin = (x, y) => Math.max(0, ...trunk.flatMap(([, by, , r], i) => { const [, ny, , nr] = trunk[i + 1] ?? trunk[i]; return [0, 0.25, 0.5, 0.75].map((t) => (r + (nr - r) * t) ** 2 - (x - CX) ** 2 - (y - by - (ny - by) * t) ** 2); }).map((rest) => Math.sqrt(Math.max(0, rest))));
const MOUTH = [[80, 268], [122, 280], [172, 283], [220, 279], [266, 262], [262, 306], [228, 342], [172, 354], [114, 342], [84, 308]];
const inner = (by) => MOUTH.map(([x, y]) => [172 + (x - 172) * by, 314 + (y - 314) * by]);
const EYES = [[130, 228, 30], [208, 226, 35]];
const pot = [
  { way: trunk, colour: RED, tip: WINE, cut: [0, -1, -182] },
  // the rim on which the lid rattles
  tube([[88, 178, 10, 14], [126, 191, 58, 16], [CX, 195, 74, 17], [226, 191, 58, 16], [264, 178, 10, 14]], IRON, STEEL, steel),
  tube([[86, 352, 10, 9], [124, 376, 44, 12], [CX, 384, 58, 13], [228, 376, 44, 12], [266, 352, 10, 9]], IRON, STEEL, steel),
];
/** A mouth of that outline, and the heat in it. */
const hot = (outline, at = inner) => [
  { area: outline, z: 92, round: 50, dig: 46, colour: '#6a0414', gloss: 0, blend: 3 },
  { area: at(0.98), colour: '#ff5a0c', paint: true, soft: 12, glow: 1, gloss: 0 },
  { area: at(0.84).map(([x, y]) => [x, y + 6]), colour: '#ffd43a', paint: true, soft: 22, glow: 1, gloss: 0 },
];
const lips = (outline) => tube([...outline, outline[0]].map(([x, y]) => [x, y, skin(x, y) + 2, 9]), IRON, IRON, steel);
const body = [
  ...pot,
  // what melts in its mouth
  ...hot(MOUTH),
  ...coin(132, 318, 60, 21, { tall: 0.84, turn: -0.4, glow: 0.4 }), ...coin(214, 316, 60, 22, { tall: 0.84, turn: 0.5, glow: 0.4 }), ...coin(172, 326, 72, 27, { tall: 0.88, turn: 0.1, glow: 0.4 }),
  // the grate is its teeth
  ...[[112, 278, 12, 30], [148, 284, 13, 26], [196, 284, 13, 26], [232, 276, 12, 30]].map(([x, y, r, long]) => tooth(x, y, skin(x, y) - 4, r, x, y + long, STEEL, ASH)),
  lips(MOUTH),
  ...EYES.flatMap(([x, y, r]) => eye(x, y, skin(x, y) - r * 0.3, r, { look: [-0.16, 0.1], iris: '#ff8a0c', rim: '#4a1020', size: 0.66, ring: WINE })),
  tube([[92, 186, 92, 7], [118, 192, 114, 12], [158, 210, 116, 9]], IRON, IRON, steel), tube([[250, 180, 92, 8], [218, 186, 118, 13], [176, 208, 118, 9]], IRON, IRON, steel),
];
// it has swallowed its coals
const cry = (by = 1) => oval(172, 322, 48 * by, 35 * by);
const gasp = [
  ...pot,
  ...hot(cry(), cry),
  ...[[152, 290, 11, 20], [192, 290, 11, 20]].map(([x, y, r, long]) => tooth(x, y, skin(x, y) - 4, r, x, y + long, STEEL, ASH)),
  lips(cry()),
  ...EYES.flatMap(([x, y, r]) => eye(x, y + 6, skin(x, y) - r * 0.3, r * 1.2, { look: [-0.04, 0.04], iris: '#ff8a0c', rim: '#4a1020', size: 0.38, ring: WINE })),
  tube([[88, 198, 92, 6], [112, 178, 116, 11], [146, 184, 116, 7]], IRON, IRON, steel), tube([[262, 192, 92, 6], [232, 172, 116, 12], [192, 180, 118, 8]], IRON, IRON, steel),
];

// it laughs with whoever gets its gold: its eyes are squeezed, and its mouth is wide open
const LAUGH = [[80, 251], [122, 266], [172, 271], [222, 265], [264, 246], [262, 298], [232, 344], [172, 360], [112, 344], [82, 300]];
const within = (by) => LAUGH.map(([x, y]) => [172 + (x - 172) * by, 310 + (y - 310) * by]);
const glad = [
  ...pot,
  ...hot(LAUGH, within),
  ...coin(128, 326, 60, 20, { tall: 0.84, turn: -0.4, glow: 0.4 }), ...coin(216, 326, 60, 21, { tall: 0.84, turn: 0.5, glow: 0.4 }), ...coin(172, 336, 72, 24, { tall: 0.88, turn: 0.1, glow: 0.4 }),
  ...[[110, 264, 13, 26], [150, 270, 14, 24], [194, 270, 14, 24], [234, 262, 13, 26]].map(([x, y, r, long]) => tooth(x, y, skin(x, y) - 4, r, x, y + long, STEEL, ASH)),
  lips(LAUGH),
  ...EYES.flatMap(([x, y, r]) => [
    { way: [[x, y - 4, skin(x, y) - r * 0.3, r * 1.05]], colour: '#ff6a4a', flat: 0.82 },
    { way: [[-0.78, 0.3, 0.72], [-0.42, -0.24, 0.94], [0, -0.46, 1], [0.42, -0.24, 0.94], [0.78, 0.3, 0.72]].map(([a, b, c]) => [x + a * r, y + b * r, skin(x, y) - r * 0.3 + c * r, r * 0.19]), colour: '#4a1020' },
  ]),
  tube([[84, 196, 92, 6], [110, 174, 116, 11], [146, 180, 116, 7]], IRON, IRON, steel), tube([[264, 190, 92, 6], [234, 168, 116, 12], [192, 176, 118, 8]], IRON, IRON, steel),
];

export const layers = { puff: smoke(20), cloud: smoke(25), chimney, fire, feet: [...foot(116, -1), ...foot(236, 1)], cover, body, gasp, lid: lids(body, '#ff6a4a'), glad };
/** Where each layer turns, and what it hangs on. */
export const joints = { puff: [320, 70, 'body'], cloud: [320, 70, 'body'], chimney: [270, 230, 'body'], fire: [CX, 190, 'body'], feet: [CX, 400], cover: [CX, 150, 'body'], body: [CX, 350], gasp: [CX, 350, 'body'], lid: [CX, 228, 'body'], glad: [CX, 350, 'body'] };
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, -6, 5], cover: [0, -12, 7], chimney: [0, 0, 5], fire: [0, -4, -4, 1.16] },
  hit: { body: [0, 6, -6], cover: [0, -30, 14], fire: [0, -4, 0, 1.25], chimney: [0, 0, 8] },
  win: { cover: [0, -34, -12], fire: [0, -10, 0, 1.35], body: [0, -6] },
  die: { body: [0, 8, 12], cover: [0, 16, 5], fire: [0, 10, 0, 0.3] },
};
