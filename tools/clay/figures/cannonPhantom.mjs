// The Phantom Wing Cannon: a masked spirit that folds its wings around the barrel, and spreads them at every shot.
import { around, band, disc, frames, gem, lathe, mouth, silver, size, tube, X, Y } from '../shapes/cannons.mjs';
import { flame, mirror } from '../shapes.mjs';

export { frames, size };

const NIGHT = '#2c1268';
const VIOLET = '#7a34e0';
const LILAC = '#c48cff';
const GHOST = '#9cf4ff';

const base = [
  ...around(12, 80, (x, y, a) => tube([[x, y, -8, 13], [X + Math.cos(a) * 98, Y + Math.sin(a) * 94, -10, 2]], '#8a94c8', '#f4f8ff', { gloss: 1.8 }), 0.26),
  disc(82, -4, '#c8d4ee', { gloss: 1.8 }),
  disc(68, 4, NIGHT, { gloss: 1.6 }),
  ...around(12, 74, (x, y) => gem(x, y, 10, 6, '#b45cff')),
];

const feather = (x, y, a, long, r, z, colour, tip) => {
  const way = [0, 0.2, 0.5, 0.8, 1].map((t) => {
    const turn = a - 0.34 * (t - 0.5);
    return [x + Math.cos(turn) * long * t, y + Math.sin(turn) * long * t, z, r * [0.7, 1, 1.08, 0.8, 0.16][Math.round(t * 4)]];
  });
  return [tube(way, colour, tip, { flat: 0.4, gloss: 1, glow: 0.12 }), tube(way.map(([p, q, z1, w]) => [p, q, z1 + w * 0.36, 1.8]), tip, '#ffffff', { blend: 1, glow: 0.2 })];
};
/** Three rows of feathers along the arm of a wing. */
const ARM = [[150, 300], [114, 262], [90, 206], [82, 146]];
const arm = (t) => {
  const i = Math.min(2, Math.floor(t * 3)), k = t * 3 - i;
  return [0, 1].map((n) => ARM[i][n] + (ARM[i + 1][n] - ARM[i][n]) * k);
};
const row = (count, from, to, long, r, z, colour, tip) =>
  Array.from({ length: count }, (_, i) => {
    const t = i / (count - 1);
    const [x, y] = arm(0.1 + t * 0.9);
    return feather(x, y, from + (to - from) * t, long(t), r, z + i, colour, tip);
  }).flat();
const left = [
  ...row(8, 2.5, 4.3, (t) => 72 + 52 * t ** 3, 16, -24, VIOLET, GHOST),
  ...row(8, 2.5, 4.35, (t) => 54 + 32 * t ** 2, 15, -8, NIGHT, LILAC),
  ...row(7, 2.5, 4.4, (t) => 32 + 14 * t, 14, 6, VIOLET, LILAC),
  tube([...ARM.map(([x, y], i) => [x, y, 14, [20, 15, 12, 8][i]]), [86, 112, 14, 2]], '#a8b4dc', '#ffffff', { gloss: 1.8 }),
  ...gem(90, 206, 28, 10, '#b45cff'),
];

const barrel = [
  lathe([[370, 24], [352, 46], [310, 54], [250, 48], [170, 36], [90, 34], [50, 46]], { colour: NIGHT, tip: '#6a2ce0', gloss: 1.8 }),
  ...[198, 168, 138, 108].map((y, i) => band(y, 41 - i, 13, silver)),
  ...mouth(42, 46, 10, silver, '#c88cff', { dark: '#12052c' }),
  // two horns embrace the mouth
  ...[-1, 1].map((s) => tube([[X + s * 34, 104, 14, 12], [X + s * 66, 74, 16, 13], [X + s * 70, 36, 16, 9], [X + s * 48, 6, 16, 1.5]], '#a8b4dc', '#ffffff', { gloss: 1.9 })),
  // the hood, and the mask
  tube([[X, 330, 22, 52], [X, 268, 26, 50], [X, 222, 20, 22]], '#4a1ca8', VIOLET, { gloss: 0.9, flat: 0.8 }),
  { area: [[X, 372], [X - 30, 346], [X - 44, 300], [X - 36, 262], [X, 274], [X + 36, 262], [X + 44, 300], [X + 30, 346]], z: 60, round: 26, flat: 0.75, colour: '#ffffff', tip: '#e4dcff', gloss: 1.4, glow: 0.12 },
  tube([[X, 286, 80, 6], [X, 322, 88, 9], [X, 344, 84, 2]], '#ffffff', '#d8ccff', { blend: 5 }),
  ...[-1, 1].map((s) => ({ area: [[X + s * 8, 316], [X + s * 18, 300], [X + s * 38, 288], [X + s * 36, 308], [X + s * 24, 320]], dig: 6, round: 5, colour: '#1c0848', gloss: 0 })),
];
const eyes = [-1, 1].flatMap((s) => [
  { halo: [X + s * 23, 307, 24], colour: '#3ce8ff', strength: 0.9 },
  { area: [[X + s * 12, 315], [X + s * 20, 303], [X + s * 35, 293], [X + s * 33, 307], [X + s * 23, 316]], z: 0, round: 5, colour: '#2ce4ff', tip: '#c8fcff', glow: 1 },
]);
const wisp = (s) => feather(60 + s * 6, 66, 1.57 - s * 0.7, 58, 12, -6, VIOLET, GHOST).concat(feather(60 + s * 4, 62, 1.57 - s * 1.15, 48, 11, 0, VIOLET, LILAC));
const shot = [
  { halo: [60, 62, 60], colour: '#b45cff', strength: 0.95 },
  { way: flame(60, 70, 1.57, 104, 0.3, 15, -10), colour: '#b070ff', tip: '#5a1ce0', glow: 0.8 },
  ...wisp(1), ...wisp(-1),
  tube([[60, 84, 10, 12], [60, 56, 12, 20], [60, 26, 10, 3]], '#c890ff', '#ffffff', { gloss: 1.8, glow: 0.5 }),
];
export const layers = { base, left, right: mirror(left, X), barrel, eyes, shot };
export const joints = { base: [X, Y], left: [150, 300, 'barrel'], right: [210, 300, 'barrel'], barrel: [X, Y], eyes: [X, 307, 'barrel'], shot: [60, 56] };
export const poses = { idle: { left: [0, 0, -4], right: [0, 0, 4], eyes: [0, 0, 0, 0.9] }, fire: { barrel: [0, 24, 0, 0.97], left: [0, 0, -24, 1.06], right: [0, 0, 24, 1.06], eyes: [0, 0, 0, 1.3] } };
