// The goblin of the tribes: he swims with his ears, hugs his purse, and looks at the world through a coin.
import { coin, eye, flame, lids, oval, ring, star } from '../shapes.mjs';

export const size = [380, 320];
const SKIN = '#74c426';
const DARK = '#2c7420';
const LIGHT = '#b4ec4a';
const PINK = '#f0709a';
const HAIR = '#8a1cc8';
const gold = { colour: '#ffbe20', gloss: 1.5 };

const ear = (flip) => {
  const at = (list) => list.map(([x, y, ...rest]) => [flip ? 384 - x : x, y, ...rest]);
  return [
    { area: at([[150, 90], [92, 66], [10, 30], [10, 30], [28, 84], [62, 130], [104, 158], [150, 168]]), z: -34, round: 16, colour: SKIN, tip: LIGHT },
    { area: at([[140, 106], [92, 84], [34, 54], [34, 54], [52, 94], [80, 122], [110, 140], [140, 148]]), round: 14, dig: 14, colour: PINK, tip: '#ffb0b0', blend: 4 },
    { way: at([[134, 106, -20, 4], [100, 100, -18, 6], [70, 84, -18, 2]]), colour: SKIN, blend: 5 },
    { way: ring(...at([[50, 122]])[0], -8, 12, 4, 1.2), ...gold },
    ...(flip ? [{ way: ring(...at([[76, 146]])[0], -8, 10, 4, 1.2), ...gold }] : []),
  ];
};

const legs = [[160, -1], [214, 1]].flatMap(([x, s]) => [
  { way: [[x + 4, 244, -40, 15], [x + s * 6, 274, -36, 13], [x + s * 6 - 4, 288, -30, 13]], colour: SKIN, tip: DARK },
  ...[-14, -2, 10].map((dx) => ({ way: [[x + s * 6 - 4, 292, -24, 11], [x + s * 6 + dx - 6, 302, -16, 8]], colour: SKIN, blend: 2 })),
]);
const purse = [
  { way: [[188, 226, -30, 36], [188, 244, -30, 34]], colour: SKIN },
  // the purse, tied up, and too full
  { way: [[160, 250, 0, 34], [214, 250, 0, 34]], colour: '#b0521c' },
  { way: [[188, 232, 4, 38]], colour: '#b0521c', blend: 14 },
  { way: [[152, 214, 10, 7], [188, 220, 34, 8], [224, 214, 10, 7]], colour: '#ffd23a' },
  ...coin(187, 253, 44, 21),
  // his hands
  ...[[136, 1], [240, -1]].flatMap(([x, s]) => [
    { way: [[x + s * 12, 206, -10, 14], [x - s * 12, 226, 4, 14], [x + s * 2, 246, 20, 14]], colour: SKIN },
    ...[236, 249, 262].map((y) => ({ way: [[x, y, 26, 8], [x + s * 22, y + 2, 36, 7.5]], colour: LIGHT, tip: SKIN, blend: 2 })),
  ]),
];

const MOUTH = [[126, 186], [160, 196], [196, 192], [232, 172], [252, 154], [248, 186], [222, 210], [186, 219], [150, 212]];
const skull = [
  ...[[160, -2.1, 60, 13], [184, -1.75, 76, 15], [208, -1.4, 70, 14], [228, -1.0, 54, 12]].map(([x, a, long, r], i) => ({ way: flame(x, 82, a, long, 0.5, r, -16 + i), colour: HAIR, tip: '#ff5ac8' })),
  { way: [[174, 130, 0, 62], [208, 130, 0, 62]], colour: SKIN },
  { way: [[160, 172, 6, 42], [188, 180, 8, 44], [222, 170, 4, 42]], colour: SKIN, blend: 16 },
];
// the nose goes first
const nose = [
  { way: [[180, 138, 46, 14], [152, 150, 72, 19], [118, 164, 84, 20], [92, 182, 82, 12], [84, 196, 78, 5]], colour: SKIN, tip: LIGHT, blend: 7 },
  { way: [[128, 152, 200, 6]], colour: LIGHT, paint: true, soft: 4 },
  { way: [[140, 172, 96, 7]], colour: DARK, blend: 2 },
  { way: [[104, 166, 106, 5]], colour: DARK, blend: 2 },
];
// one eye behind a coin with a hole
const monocle = [
  { way: ring(220, 116, 60, 29, 11), colour: '#f09a0c', gloss: 1.6 },
  { way: ring(220, 116, 67, 38, 4), colour: '#fff0a0', gloss: 1.6, blend: 1 },
  ...[0, 1, 2, 3].map((k) => ({ area: star(220 + Math.cos(k * 1.571 + 0.785) * 29, 116 + Math.sin(k * 1.571 + 0.785) * 29, 6.5, 3), z: 70, round: 2.5, sharp: true, colour: '#fff0a0' })),
];
const head = [
  ...skull,
  // the grin
  { area: MOUTH, round: 30, dig: 30, colour: '#5a0a34', gloss: 0.2, blend: 2 },
  ...[[152, 194, 9], [172, 197, 11], [194, 195, 10], [213, 186, 10], [231, 175, 8]].map(([x, y, r], i) => ({ area: [[x - r, y - 9], [x + r, y - 10], [x + r * 0.8, y + r * 0.8], [x + r * 0.1, y + r * 1.5], [x - r * 0.8, y + r * 0.8]], z: 34, round: 8, colour: [0, 3].includes(i) ? '#ffc01c' : '#fffbe8', gloss: 1.6, flat: 0.8 })),
  ...[[182, 213], [208, 208]].map(([x, y]) => ({ way: [[x, y, 38, 8], [x + 2, y - 15, 38, 1]], colour: '#fffbe8' })),
  { way: [[150, 216, 44, 3], [186, 224, 48, 7], [224, 214, 44, 7], [252, 186, 34, 3]], colour: LIGHT, blend: 4 },
  { way: [[238, 166, 36, 7], [256, 150, 36, 9], [262, 138, 30, 3]], colour: SKIN, blend: 5 },
  { way: [[146, 118, 34, 27]], colour: DARK, blend: 5, flat: 0.7 },
  ...eye(146, 118, 42, 23, { look: [-0.36, 0.12], iris: '#ffb01c', rim: '#3a1020', size: 0.66 }),
  { way: [[110, 108, 52, 5], [130, 94, 72, 9], [156, 96, 78, 11], [178, 108, 70, 6]], colour: HAIR },
  ...nose, ...monocle,
  ...eye(219, 116, 48, 21, { look: [-0.3, 0.1], iris: '#ffb01c', rim: '#3a1020', size: 0.66 }),
  { way: ring(220, 116, 68, 20, 2.6), colour: '#ffd23a', gloss: 1.6 },
  { way: [[194, 92, 76, 5], [212, 74, 86, 10], [238, 70, 82, 10], [264, 82, 54, 3]], colour: HAIR },
];

/** Somebody is after his purse. */
const gasp = [
  ...skull,
  { area: oval(202, 200, 24, 20), round: 30, dig: 30, colour: '#5a0a34', gloss: 0.2, blend: 2 },
  ...[[192, 184, 8, 0], [210, 183, 8, 1]].map(([x, y, r, i]) => ({ area: [[x - r, y - 6], [x + r, y - 6], [x + r * 0.8, y + r * 0.9], [x - r * 0.8, y + r * 0.9]], z: 36, round: 7, colour: ['#ffc01c', '#fffbe8'][i], gloss: 1.6, flat: 0.8 })),
  { way: [[176, 208, 44, 3], [190, 222, 48, 6], [214, 222, 48, 6], [228, 208, 44, 3]], colour: LIGHT, blend: 4 },
  { way: [[146, 114, 34, 32]], colour: DARK, blend: 5, flat: 0.7 },
  ...eye(146, 114, 42, 29, { look: [-0.04, 0.04], iris: '#ffb01c', rim: '#3a1020', size: 0.38 }),
  { way: [[106, 98, 52, 4], [126, 76, 72, 9], [152, 72, 78, 10], [176, 84, 70, 5]], colour: HAIR },
  ...nose, ...monocle,
  ...eye(219, 116, 48, 21, { look: [-0.04, 0.04], iris: '#ffb01c', rim: '#3a1020', size: 0.38 }),
  { way: ring(220, 116, 68, 20, 2.6), colour: '#ffd23a', gloss: 1.6 },
  { way: [[192, 76, 76, 5], [214, 58, 86, 10], [242, 58, 82, 10], [266, 74, 54, 3]], colour: HAIR },
];

export const layers = { earFar: ear(false), earNear: ear(true), legs, purse, head, gasp, lid: lids(head, LIGHT) };
/** Where each layer turns, and what it hangs on. */
export const joints = { earFar: [136, 132, 'head'], earNear: [248, 132, 'head'], legs: [188, 244], purse: [188, 226], head: [188, 180], gasp: [188, 180, 'head'], lid: [188, 118, 'head'] };
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { earFar: [0, 0, -24], earNear: [0, 0, 24], legs: [0, 0, 6], purse: [0, 2] },
  hit: { head: [0, 4, 8], earFar: [0, 0, -30], earNear: [0, 0, 30] },
  win: { head: [0, -6, -6], earFar: [0, 0, -14], earNear: [0, 0, 14] },
  die: { head: [-4, 6, 16], purse: [0, 4, -8], legs: [0, 0, -16], earFar: [0, 0, -52], earNear: [0, 0, 40] },
};
