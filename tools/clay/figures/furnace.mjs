// The furnace of treasures: a pot-bellied old stove that chews gold in its fire, hops, and spits out prizes.
import { coin, eye, flame, lids, tooth } from '../shapes.mjs';

export const size = [330, 340];
const IRON = '#c01a3c';
const DARK = '#6a0c34';
const gold = { colour: '#ffbe20', gloss: 1.5 };

const fire = [
  ...[[96, -2.0, 70, 17], [232, -1.1, 72, 17], [128, -1.75, 92, 20], [202, -1.3, 92, 20]].map(([x, a, long, r], i) => ({ way: flame(x, 118, a, long, i % 2 ? 0.5 : -0.5, r, -30), colour: '#e8280c', tip: '#ff8a1c', glow: 0.6 })),
  ...[[112, -1.8, 66, 14], [220, -1.2, 66, 14], [164, -1.5, 96, 19]].map(([x, a, long, r], i) => ({ way: flame(x, 118, a, long, i % 2 ? -0.5 : 0.5, r, -14), colour: '#ff7a10', tip: '#ffd23a', glow: 0.7 })),
  ...[[142, -1.7, 60, 11], [192, -1.35, 60, 11]].map(([x, a, long, r]) => ({ way: flame(x, 118, a, long, 0.5, r, 0), colour: '#ffc21c', tip: '#fff6b0', glow: 0.9 })),
];

const cover = [
  { way: [[112, 92, -10, 24], [166, 76, -2, 38], [220, 92, -10, 24]], colour: IRON },
  ...[[-1, 0], [0, 8], [1, 0]].map(([s, z]) => ({ way: [[166 + s * 8, 46, 20, 4], [166 + s * 34, 62, 26 + z, 6], [166 + s * 50, 96, 18 + z * 2, 7]], ...gold, blend: 2 })),
  { way: [[84, 102, -2, 9], [120, 108, 18, 11], [166, 110, 26, 12], [212, 108, 18, 11], [248, 102, -2, 9]], ...gold },
  { way: [[166, 46, 10, 15], [166, 32, 8, 18]], ...gold, blend: 4 },
  { way: [[166, 29, 18, 13]], colour: '#ff4a2a', gloss: 1.8, glow: 0.35 },
];

const leg = (x, y, out) => [
  { way: [[x, y - 40, -20, 26], [x + out * 8, y - 14, -10, 20], [x + out * 10, y, -4, 17]], colour: IRON, tip: DARK },
  { way: [[x + out * 2, y - 18, 8, 12], [x + out * 12, y - 18, 8, 10]], ...gold, blend: 3 },
  ...[-14, 0, 14].map((dx, _i) => ({ way: [[x + out * 10 + dx * 0.7, y + 2, 8, 9], [x + out * 10 + dx * 1.1 - 3, y + 10, 14 - Math.abs(dx) / 3, 8]], ...gold, blend: 2 })),
];

/** How far the belly bulges at a place. */
const skin = (x, y) => Math.sqrt(Math.max(0, 88 ** 2 - (y - 196) ** 2 - Math.max(0, 132 - x, x - 200) ** 2));
const MOUTH = [[70, 198], [114, 207], [156, 209], [202, 205], [242, 194], [240, 236], [206, 268], [154, 276], [102, 266], [76, 236]];
const inner = (by) => MOUTH.map(([x, y]) => [156 + (x - 156) * by, 238 + (y - 238) * by]);
const body = [
  // handles
  ...[[58, -1], [274, 1]].flatMap(([x, s]) => [{ way: [[x - s * 10, 138, -20, 13], [x + s * 22, 128, -18, 12], [x + s * 30, 160, -18, 12], [x + s * 20, 190, -20, 12], [x - s * 12, 190, -22, 13]], ...gold }]),
  { way: [[132, 196, 0, 88], [200, 196, 0, 88]], colour: IRON },
  { way: [[150, 222, -8, 74], [182, 222, -8, 74]], colour: DARK, blend: 16 },
  // the rim
  { way: [[80, 122, 30, 12], [118, 129, 54, 14], [166, 131, 62, 15], [214, 129, 54, 14], [252, 122, 30, 12]], ...gold },
  ...[92, 129, 166, 203, 240].map((x) => ({ way: [[x, 131 - Math.abs(x - 166) * 0.1, 72 - Math.abs(x - 166) * 0.42, 7]], colour: '#ff3a3a', gloss: 1.8, blend: 1 })),
  // the mouth, and what it chews
  { area: MOUTH, z: 88, round: 50, dig: 50, colour: '#5a0614', gloss: 0, blend: 3 },
  { area: inner(0.96), colour: '#d81c08', paint: true, soft: 16, glow: 0.9, gloss: 0 },
  { area: inner(0.84).map(([x, y]) => [x, y + 6]), colour: '#ff7a10', paint: true, soft: 20, glow: 1, gloss: 0 },
  ...coin(116, 242, 54, 20, { tall: 0.8, turn: -0.4, glow: 0.5 }),
  ...coin(200, 241, 54, 21, { tall: 0.8, turn: 0.5, glow: 0.5 }),
  ...coin(158, 249, 66, 25, { tall: 0.86, turn: 0.1, glow: 0.5 }),
  ...[[94, 206, 12], [220, 202, 12]].map(([x, y, r]) => tooth(x, y, skin(x, y), r, x + (x < 156 ? 4 : -4), y + 34, '#ffe9c0')),
  ...[[126, 272, 9], [190, 272, 9]].map(([x, y, r]) => tooth(x, y, skin(x, y) + 12, r, x, y - 26, '#ffe9c0')),
  { way: [...MOUTH, MOUTH[0]].map(([x, y]) => [x, y, skin(x, y) + 3, 7]), ...gold },
  // eyes under burning brows
  ...[[110, 1], [200, -1]].flatMap(([x, s]) => [
    { way: [[x, 170, skin(x, 170) - 18, 31]], colour: DARK, blend: 5, flat: 0.8 },
    ...eye(x, 170, skin(x, 170) - 6, 26, { look: [-0.2 + s * 0.1, 0.16], iris: '#ff7a10', rim: '#3a1020', size: 0.66 }),
    { way: [[x + s * 34, 170, 90, 6], [x + s * 16, 154, 104, 12], [x - s * 12, 143, 98, 13], [x - s * 32, 122, 84, 9], [x - s * 40, 92, 70, 1]], colour: '#ff4a10', tip: '#ffe04a', glow: 0.5 },
    { way: [[x - s * 2, 144, 100, 9], [x - s * 14, 124, 92, 8], [x - s * 12, 104, 80, 1]], colour: '#ff7a10', tip: '#ffe04a', glow: 0.5, blend: 3 },
  ]),
];

export const layers = { fire, legs: [...leg(92, 306, -1), ...leg(238, 306, 1)], cover, body, lid: lids(body, '#ff5a5a') };
/** Where each layer turns, and what it hangs on. */
export const joints = { fire: [166, 118, 'body'], legs: [166, 300], cover: [226, 96, 'body'], body: [166, 280], lid: [166, 170, 'body'] };
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, -4, 2], cover: [0, -3, 2], fire: [0, 0, 0, 1.06] },
  hit: { body: [0, 6], cover: [0, -14, 8], fire: [0, 0, 0, 1.2] },
  win: { cover: [0, -14, -10], fire: [0, -10, 0, 1.15] },
  die: { body: [0, 8, 12], cover: [30, -60, 60], fire: [0, 10, 0, 0.3] },
};
