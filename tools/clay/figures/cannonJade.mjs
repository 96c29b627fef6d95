// The Jade Cannon: the toad of fortune, carved from jade. It crouches on its coin, and its mouth is the muzzle.
import { around, ball, disc, frames, GOLD, gold, oval, ring, size, tube, X, Y } from '../shapes/cannons.mjs';
import { eye, flame, lids, mirror } from '../shapes.mjs';

export { frames, size };

const JADE = '#14b47a';
const LIGHT = '#a4f4cc';
const DEEP = '#046848';
const jade = { gloss: 1.9, glow: 0.2 };

const base = [
  disc(92, -12, GOLD.dark, gold),
  { way: ring(X, Y, 0, 82, 10), ...gold },
  disc(72, -6, '#c4123a', { gloss: 0.8 }),
  ...around(12, 82, (x, y) => ball(x, y, 8, 5, '#ff4a4a', { gloss: 2 })),
];

/** A spiral carved into the stone. */
const carved = (x, y, r, s, from = 0) => ({ way: Array.from({ length: 22 }, (_, i) => [x + s * Math.cos(from + i * 0.46) * r * (1 - i / 24), y + Math.sin(from + i * 0.46) * r * (1 - i / 24), 0, 2.6]), colour: DEEP, dig: 4, ...jade, gloss: 0.6 });
const leg = [
  // shin and toes, thigh
  tube([[70, 350, -6, 22], [60, 378, -4, 17], [78, 392, -2, 14]], JADE, JADE, { ...jade, blend: 6 }),
  ...[[36, 392], [50, 406], [76, 410]].map(([x, y]) => tube([[70, 384, 0, 12], [x, y, 0, 8]], JADE, LIGHT, { ...jade, blend: 3 })),
  tube([[124, 350, -8, 42], [80, 322, -2, 43]], JADE, LIGHT, { ...jade, blend: 8 }),
  carved(76, 324, 28, 1, 0.6),
  // arm
  tube([[126, 238, 0, 32], [76, 250, 4, 26], [56, 212, 6, 18]], JADE, LIGHT, { ...jade, blend: 8 }),
  ...[[24, 194], [40, 176], [64, 176]].flatMap(([x, y]) => [tube([[55, 208, 8, 12], [x, y, 6, 7]], JADE, LIGHT, { ...jade, blend: 3 }), ball(x, y, 8, 9, LIGHT, jade)]),
  tube([[44, 232, 20, 7], [62, 226, 27, 8], [80, 224, 20, 7]], GOLD.main, GOLD.light, gold),
];
const legs = [...leg, ...mirror(leg, X)];

const head = [
  ball(X, 318, 0, 78, JADE, { ...jade, flat: 0.8 }),
  tube([[X, 300, 6, 74], [X, 220, 16, 66], [X, 160, 20, 64]], JADE, JADE, { ...jade, blend: 14, flat: 0.85 }),
  tube([[126, 120, 16, 54], [234, 120, 16, 54]], JADE, JADE, { ...jade, blend: 14 }),
  tube([[116, 72, 14, 32], [244, 72, 14, 32]], JADE, JADE, { ...jade, blend: 16 }),
  // light that shines through the stone
  ...[[X + 44, 356, 40], [X + 40, 180, 26]].map(([x, y, r]) => ball(x, y, 0, r, '#6cf0b4', { paint: true, soft: r, ...jade })),
  carved(134, 236, 22, 1, 2), carved(226, 236, 22, -1, 2),
  // the mouth: a lip of stone, a muzzle of gold
  { way: ring(X, 58, 58, 78, 21, 0.42), colour: LIGHT, blend: 4, ...jade },
  { area: oval(X, 58, 66, 27), z: 78, round: 6, flat: 0.2, colour: '#06301e', gloss: 0 },
  { area: oval(X, 65, 50, 16), paint: true, soft: 12, colour: '#c8ff5c', glow: 1, gloss: 0 },
  { way: ring(X, 58, 82, 66, 8, 0.42), ...gold },
  // eyes under heavy brows
  ...[[104, 1], [256, -1]].flatMap(([x, s]) => [
    ball(x, 134, 36, 39, JADE, { ...jade, blend: 6 }),
    ...eye(x, 136, 54, 30, { look: [s * 0.12, -0.1], iris: '#ffb400', rim: '#5a1c04', size: 0.74, pupil: 0.46 }),
    tube([[x - s * 42, 122, 50, 7], [x - s * 26, 106, 74, 13], [x + s * 6, 110, 86, 15], [x + s * 34, 130, 80, 11], [x + s * 44, 146, 66, 3]], LIGHT, JADE, jade),
  ]),
  // pearls of gold down its back, and a coin
  ...[[X, 178, 8], [X, 204, 10], [X, 232, 11]].map(([x, y, r]) => ball(x, y, 72, r, GOLD.main, { ...gold, flat: 0.8 })),
  { area: oval(X, 306, 46, 46), z: 74, round: 9, ...gold },
  { way: ring(X, 306, 84, 40, 7), ...gold },
  { area: [[X - 13, 293], [X + 13, 293], [X + 13, 319], [X - 13, 319]], sharp: true, paint: true, colour: '#7a0c24', gloss: 0 },
  ...[[-1, -1, 1, -1], [1, -1, 1, 1], [1, 1, -1, 1], [-1, 1, -1, -1]].map(([a, b, c, d]) => tube([[X + a * 14, 306 + b * 14, 84, 4], [X + c * 14, 306 + d * 14, 84, 4]], GOLD.main, GOLD.light, gold)),
];
const shot = [
  { halo: [60, 62, 60], colour: '#7cff9c', strength: 0.9 },
  // two flames, and a great one in front
  ...[[44, 1.8, 66, -0.4, 14, -10], [76, 1.34, 66, 0.4, 14, -10], [60, 1.57, 104, 0.2, 19, 0]].map(([x, ...flares]) => ({ way: flame(x, 66, ...flares), colour: '#5cf08c', tip: '#0a9c50', glow: 0.7 })),
  { way: ring(60, 56, 12, 24, 13), colour: '#3ee084', gloss: 2, glow: 0.3 },
  { way: ring(60, 56, 20, 11, 4), ...gold },
  ball(60, 56, 4, 9, '#f4ffd0', { glow: 1 }),
];
export const layers = { base, legs, barrel: head, lid: lids(head, JADE, '#04402a'), shot };
export const joints = { base: [X, Y], legs: [X, Y, 'barrel'], barrel: [X, Y], lid: [X, Y, 'barrel'], shot: [60, 56] };
export const poses = { idle: { barrel: [0, 2, 0, 1.012] }, fire: { barrel: [0, 22, 0, 0.95], legs: [0, -6, 0, 1.05] } };
