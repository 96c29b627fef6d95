// The Emperor: a golden dragon who holds the pearl of the sea; his crown is the mouth of the gun.

import { around, band, both, breech, fire, foot, lathe, METAL, mouth, X, Y } from '../shapes/greatCannons.mjs';
import { ball, crown, egg, eye, flame, lids, shifted, tooth, tube } from '../shapes.mjs';

export { frames } from '../shapes/greatCannons.mjs';
export const size = [440, 420];

const GOLD = '#ffb000', LIGHT = '#ffcc14', PALE = '#ffe24e', DARK = '#f28c00', RED = '#d8123c', CRIMSON = '#8a0830', IVORY = '#fff4dc';
const feather = (angle, long, r, z, colour, tip, more) => {
  const at = (t, bend = 0) => [X - 30 + Math.cos(angle + bend) * long * t, 268 + Math.sin(angle + bend) * long * t];
  return tube([[...at(0.1), z, r * 0.7], [...at(0.45, -0.14), z + 3, r], [...at(0.8, -0.04), z + 2, r * 0.9], [...at(1, 0.1), z, r * 0.2]], colour, tip, { flat: 0.6, gloss: 1.4, ...more });
};
const wing = [
  ...[[-1.98, 258, 19], [-2.16, 246, 20], [-2.35, 232, 20], [-2.55, 214, 20], [-2.77, 190, 20], [-3.02, 160, 19], [-3.3, 126, 17]].reverse().map(([a, l, r], i) => feather(a, l, r, -50 + i * 3, '#b80830', '#ff4a34', { groove: [5, 1.2] })),
  ...[[-2.02, 176, 18], [-2.27, 170, 18], [-2.54, 154, 18], [-2.82, 132, 17], [-3.14, 104, 16]].reverse().map(([a, l, r], i) => feather(a, l, r, -32 + i * 3, GOLD, PALE, METAL)),
  ...[[-2.1, 112, 16], [-2.45, 108, 16], [-2.85, 92, 15]].reverse().map(([a, l, r], i) => feather(a, l, r, -16 + i * 3, RED, '#ff6a4a')),
];
const face = [
  tube(egg(X, 186, 26, 66, 54), GOLD), ...both([ball(X - 36, 210, 34, 30, GOLD, { blend: 8 })]),
  tube([[X, 170, 62, 24], [X, 206, 76, 30], [X, 228, 80, 33]], LIGHT, GOLD, { blend: 12 }),
  ...both([ball(X - 19, 224, 100, 14, LIGHT, { blend: 5 }), ball(X - 20, 227, 0, 5, '#5a1008', { paint: true })]),
];
const eyes = both(eye(X - 32, 176, 66, 19, { iris: '#e81838', look: [0.2, 0.16], size: 0.6 }));
const brows = both([tube([[X - 68, 144, 56, 5], [X - 42, 154, 88, 11], [X - 12, 174, 98, 8]], CRIMSON, '#ff3a4a')]);
const claw = [
  tube([[X - 66, 300, 30, 20], [X - 62, 334, 44, 20], [X - 38, 346, 56, 18]], GOLD, LIGHT),
  ...[[-30, 322], [-24, 340], [-26, 358]].flatMap(([dx, y]) => [tube([[X - 44, 342 + (y - 340) * 0.5, 62, 10], [X + dx, y, 74, 9]], LIGHT, LIGHT, { blend: 2 }), tooth(X + dx + 2, y, 76, 7, X + dx + 19, y + (y - 340) * 0.1, IVORY)]),
];
const parts = {
  base: [
    ...foot(94, [GOLD, CRIMSON, PALE], METAL),
    ...around(10, 80, (x, y, _a, i) => ball(x, y, -6, i % 2 ? 10 : 13, i % 2 ? '#fff8ec' : '#18a0f0', { gloss: 2.2, glow: 0.15 }), Math.PI / 10),
  ],
  wingLeft: wing,
  wingRight: [],
  barrel: [
    lathe([...breech(62, 394), [300, 62], [240, 54], [160, 50], [104, 50]], 0, GOLD, { gloss: 1.5 }),
    ...[290, 312, 334, 356].map((y, i) => band(y, [50, 50, 48, 40][i], 13, '#ffe9a8', '#fff6d0', { z: 14, bow: 0.3, flat: 0.7 })),
    // mane
    ...both([[2.75, 92, 22, 196], [2.45, 100, 22, 222], [2.1, 96, 21, 244], [1.75, 84, 20, 262]].map(([a, l, r, y]) => tube(flame(X - 42, y, a, l, -0.5, r, 10), RED, '#ff8a3a', { groove: [7, 1.4] }))),
    // horns
    ...both([tube([[X - 44, 142, 30, 19], [X - 82, 128, 34, 17], [X - 106, 92, 38, 13], [X - 104, 50, 42, 8], [X - 86, 16, 44, 1.5]], '#ffe0a0', '#ffffff', { groove: [3, 1.4] }), tube([[X - 100, 108, 44, 10], [X - 124, 94, 44, 7], [X - 138, 72, 44, 1.2]], '#ffe8b8', '#ffffff', { blend: 4 })]),
    // lower jaw and mouth
    tube([[X - 30, 252, 40, 18], [X, 268, 50, 22], [X + 30, 252, 40, 18]], GOLD, GOLD),
    tube([[X - 40, 242, 68, 8], [X, 254, 78, 13], [X + 40, 242, 68, 8]], '#5a0820', '#5a0820', { gloss: 0.3, flat: 0.5 }),
    ...face, ...eyes, ...brows,
    ...both([tooth(X - 38, 238, 82, 8, X - 40, 268), tooth(X - 15, 248, 92, 6, X - 16, 266)]),
    // whiskers
    ...both([tube([[X - 30, 230, 104, 6], [X - 66, 244, 100, 6], [X - 96, 224, 92, 5], [X - 118, 240, 86, 4], [X - 128, 264, 80, 1]], PALE, '#fff8c0', { gloss: 1.6 })]),
    // the crown is the mouth
    ...crown(X, 112, 50, 56, 66, { velvet: CRIMSON, jewels: ['#18a0f0', '#e8183c', '#18a0f0'] }).flatMap((l) => (l.colour === CRIMSON ? [...mouth(X, 80, 54, 40, 9, PALE, { ...METAL, tall: 0.46, dark: '#5a0414', light: '#ffc83a' })] : l.glow ? l : { ...l, ...METAL })),
  ],
  pearl: [
    { halo: [X, 340, 60], colour: '#8af0ff', strength: 0.7 },
    ball(X, 340, 64, 31, '#c8f4ff', { gloss: 2.2, glow: 0.4 }), ball(X + 6, 348, 0, 17, '#ffc8f0', { paint: true, soft: 14, glow: 0.5, gloss: 2 }),
  ],
  claws: both(claw),
  lid: [],
};
parts.lid = lids([...face, ...eyes, ...brows], DARK);
parts.wingRight = both(wing).slice(wing.length);
const made = shifted({ layers: parts, joints: { base: [X, Y], barrel: [X, Y], wingLeft: [150, 268, 'barrel'], wingRight: [210, 268, 'barrel'], pearl: [X, 340, 'barrel'], claws: [X, Y, 'barrel'], lid: [X, 176, 'barrel'] } }, 40, 0);
export const layers = {
  ...made.layers,
  shot: [
    { halo: [60, 58, 60], colour: '#ffd23a', strength: 2.2 },
    ...fire([[44, 70, 1.85, 84, -0.4, 16], [76, 70, 1.29, 84, 0.4, 16], [60, 70, 1.57, 112, 0.15, 22]], -10, [[RED, '#ff3a4a'], ['#ff9a10', GOLD], [PALE, '#fffad0']]),
    ...both([tube([[X - 14, 68, 0, 12], [X - 36, 62, 0, 12], [X - 47, 84, 0, 8], [X - 50, 112, 0, 1]], GOLD, PALE, { glow: 0.5 })]).map((l) => ({ ...l, way: l.way.map(([x, ...r]) => [x - 120, ...r]) })),
    ball(60, 58, 14, 29, '#ffb414', { glow: 0.6, gloss: 1.6 }), ball(60, 66, 0, 22, '#fff4a8', { paint: true, soft: 18, glow: 1 }), ...crown(60, 40, 40, 21, 24),
  ],
};
export const joints = { ...made.joints, shot: [60, 60] };
export const poses = { idle: { wingLeft: [0, 0, 4], wingRight: [0, 0, -4], pearl: [0, 0, 0, 1.05] }, fire: { barrel: [0, 32], wingLeft: [0, 0, -14, 1.12], wingRight: [0, 0, 14, 1.12], pearl: [0, 0, 0, 1.25] } };
