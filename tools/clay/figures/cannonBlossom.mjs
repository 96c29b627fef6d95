// The Cherry Blossom Cannon: a lacquered barrel that flowers; its petals open wide at every shot.
import { around, ball, band, disc, frames, GOLD, gold, size, tube, X, Y } from '../shapes/cannons.mjs';
import { flame } from '../shapes.mjs';

export { frames, size };

const ROSE = '#e8307c';
const PINK = '#ff86ba';
const PALE = '#ffe0ee';
const BARK = '#6a2438';

/** A petal with its notch, from its root outwards; `tall` lays the flower back. */
const petal = (x, y, z, a, long, tall = 1, more = {}) => {
  const at = (out, side) => {
    const [dx, dy] = [Math.cos(a) * out - Math.sin(a) * side, Math.sin(a) * out + Math.cos(a) * side];
    return [x + dx * long, y + dy * long * tall];
  };
  return [
    { area: [[0.05, 0], [0.3, -0.3], [0.66, -0.46], [0.94, -0.34], [1, -0.14], [0.86, 0], [1, 0.14], [0.94, 0.34], [0.66, 0.46], [0.3, 0.3]].map((p) => at(...p)), z, round: long * 0.26, flat: 0.7, colour: ROSE, tip: PALE, gloss: 0.9, glow: 0.12, ...more },
    ...[-0.16, 0.16].map((s) => ({ way: [[...at(0.3, s * 0.5), 0, long * 0.02], [...at(0.62, s), 0, long * 0.024]], colour: PINK, paint: true, soft: 1.5, glow: 0.1 })),
  ];
};
const flower = (x, y, z, r, turn = -Math.PI / 2, tall = 1) => [
  ...[1, 4, 2, 3, 0].flatMap((i) => petal(x, y, z + [0, 3, 5, 6, 2][i] * r * 0.02, turn + (i * Math.PI * 2) / 5, r, tall)),
  ...[0, 1, 2, 3, 4].flatMap((i) => {
    const a = turn + 0.63 + (i * Math.PI * 2) / 5;
    const [tx, ty] = [x + Math.cos(a) * r * 0.4, y + Math.sin(a) * r * 0.4 * tall];
    return [tube([[x, y, z + r * 0.28, r * 0.05], [tx, ty, z + r * 0.36, r * 0.03]], '#fff0c0'), ball(tx, ty, z + r * 0.38, r * 0.075, GOLD.light, { gloss: 1.6 })];
  }),
  ball(x, y, z + r * 0.24, r * 0.14, '#ffc83a', { gloss: 1.5 }),
];

const base = [
  ...around(5, 53, (x, y) => [{ way: [[x, y, -14, 42]], flat: 0.4, colour: ROSE, tip: PINK, gloss: 1.6 }], -Math.PI / 2 + 0.63),
  ...around(5, 56, (x, y) => [{ way: [[x, y, -6, 33]], flat: 0.45, colour: '#ffc4dc', gloss: 1.6 }], -Math.PI / 2 + 0.63),
  disc(66, 6, BARK, { gloss: 1.2 }),
  { way: around(16, 66, (x, y) => [[x, y, 16, 7]]).concat([[X + 66, Y, 16, 7]]), ...gold },
];

const twig = (way) => tube(way, BARK, '#8a3a4c', { gloss: 0.6, groove: [4, 2] });
const barrel = [
  twig([[X + 40, 300, -10, 13], [X + 74, 262, -10, 10], [X + 92, 214, -10, 8], [X + 122, 186, -10, 4]]),
  twig([[X - 36, 230, -10, 11], [X - 66, 196, -10, 9], [X - 82, 160, -10, 5]]),
  tube([[X, 340, 0, 50], [X + 6, 290, 0, 52], [X - 6, 220, 0, 42], [X + 5, 150, 0, 36], [X, 92, 0, 44]], '#8a2c4c', '#d0688a', { gloss: 1, groove: [9, 6] }),
  band(278, 58, 22),
  band(140, 42, 16),
  ...flower(X + 122, 188, -4, 30, -0.6),
  ...flower(X + 88, 226, 10, 42, -1.2),
  ...flower(X - 62, 210, 4, 28, -1.2),
  ...flower(X - 86, 168, 10, 40, -1.9),
  ball(X + 92, 172, 0, 11, ROSE, { gloss: 1.5 }),
  ball(X + 60, 268, 8, 10, ROSE, { gloss: 1.5 }),
  ...flower(X, 328, 54, 46, -1.57),
  ...flower(X + 14, 208, 44, 25, -1.2),
  ...petal(X - 16, 176, 42, 2.2, 20),
  ...petal(X - 22, 250, 50, 0.7, 20),
];
/** The middle of the great flower at its mouth. */
const FX = X;
const FY = 72;
/** How long its petals are. */
const R = 99;
/** It lies back: its height is this part of its width. */
const TALL = 0.72;
const a0 = -Math.PI / 2 + 0.63;
const petals = [
  ...[4, 0, 3, 1, 2].flatMap((i) => petal(FX, FY, [0, 0, 14, 18, 14][(i + 1) % 5], a0 + (i * Math.PI * 2) / 5, R, TALL)),
];
const throat = [
  { way: [[FX, FY, 28, 34]], flat: 0.4, colour: '#c41860', gloss: 1 },
  ball(FX, FY, 0, 25, '#4a0428', { paint: true, gloss: 0 }),
  ball(FX, FY + 4, 0, 15, '#ff7ac0', { paint: true, soft: 10, glow: 1, gloss: 0 }),
  ...Array.from({ length: 10 }, (_, i) => (i / 10) * Math.PI * 2 + 0.3).flatMap((a, i) => {
    const out = i % 2 ? 44 : 37;
    const [tx, ty] = [FX + Math.cos(a) * out, FY + Math.sin(a) * out * 0.82];
    return [tube([[FX + Math.cos(a) * 26, FY + Math.sin(a) * 22, 40, 3], [tx, ty, 48, 2.4]], '#fff0c0'), ball(tx, ty, 50, 6, GOLD.light, { gloss: 1.7 })];
  }),
];
const shot = [
  { halo: [60, 62, 60], colour: '#ff7ac0', strength: 0.9 },
  { way: flame(60, 66, 1.57, 108, 0.3, 17, -20), colour: '#ff7ab8', tip: '#ff2a8a', glow: 0.7 },
  ...[[34, 112, 2.1, 22], [86, 124, 0.9, 18], [46, 148, 1.9, 14]].flatMap(([x, y, a, r]) => petal(x, y, -4, a, r)),
  ...flower(60, 56, 6, 46).map((l) => ({ ...l, glow: 0.35 })),
];
export const layers = { base, barrel, petals: [...petals, ...throat], shot };
export const joints = { base: [X, Y], barrel: [X, Y], petals: [FX, FY, 'barrel'], shot: [60, 56] };
export const poses = { idle: { petals: [0, 0, 4, 0.97] }, fire: { barrel: [0, 24, 0, 0.97], petals: [0, 0, 36, 1.16] } };
