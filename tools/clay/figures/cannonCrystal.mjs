// The crystal cannon of the energy room: a great crystal floats between two rails, and its splinters circle it.
import { around, ball, disc, frames, GOLD, gem, gold, ring, size, tube, X, Y } from '../shapes/cannons.mjs';
import { flame, mirror } from '../shapes.mjs';

export { frames, size };
export const hidden = ['arc'];
const NIGHT = '#3a0a64';
const PINK = '#ff7cf0';

/** A cut crystal from its foot to its point. */
const crystal = (x, y, z, r, a, long, colour = '#b008b0', tip = '#ff8cf0') => {
  const at = (t, w) => [x + Math.cos(a) * long * t, y + Math.sin(a) * long * t, z, r * w];
  return { way: [at(0, 0.05), at(0.1, 0.42), at(0.2, 0.8), at(0.27, 1), at(0.45, 0.95), at(0.62, 0.86), at(0.72, 0.66), at(0.86, 0.34), at(1, 0.02)], colour, tip, facets: 3, gloss: 1.9, glow: 0.06 };
};

const base = [
  disc(92, -12, NIGHT, { gloss: 1.4 }),
  { way: ring(X, Y, 0, 82, 11), ...gold },
  ...around(8, 82, (x, y) => gem(x, y, 10, 9, '#ff3cd8'), 0.39),
  disc(62, -2, '#7a18b8', { gloss: 1.6 }),
  { way: ring(X, Y, 6, 50, 5), colour: PINK, glow: 0.9 },
];
const rail = [
  tube([[X - 12, 352, 0, 30], [118, 320, 4, 32], [84, 250, 8, 28], [82, 170, 10, 24], [98, 96, 10, 20], [118, 50, 10, 14], [138, 20, 10, 3]], NIGHT, '#8a2ce0', { gloss: 1.7 }),
  tube([[96, 306, 30, 8], [70, 250, 30, 9], [66, 170, 28, 9], [82, 96, 26, 8], [104, 50, 20, 6], [134, 18, 14, 2]], GOLD.main, GOLD.light, gold),
  // what glows on its inner side
  tube([[126, 290, 22, 4], [107, 240, 24, 6], [103, 172, 24, 6], [114, 102, 20, 5], [130, 54, 14, 3]], '#ff4ce4', '#ffd0ff', { glow: 0.95 }),
];
const barrel = [
  ...rail, ...mirror(rail, X),
  ball(X, 330, 10, 56, NIGHT, { gloss: 1.6, flat: 0.8 }),
  { way: ring(X, 330, 44, 40, 9), ...gold },
  ball(X, 330, 40, 31, '#ff2cd0', { gloss: 2, glow: 0.4, flat: 0.8 }),
  ball(X + 6, 338, 0, 17, '#ffd8ff', { paint: true, soft: 14, glow: 0.9, gloss: 2 }),
  // claws below the crystal
  ...[-1, 0, 1].map((s) => tube([[X + s * 26, 296, 34, 11], [X + s * 34, 268, 40, 9], [X + s * 24, 244, 46, 2]], GOLD.main, GOLD.light, gold)),
];
const core = [
  { halo: [X, 150, 120], colour: '#ff4ce0', strength: 0.7 },
  crystal(X, 282, 0, 42, -Math.PI / 2, 270),
  // light in it, and on its edges
  { way: [[X + 4, 214, 0, 20], [X + 2, 150, 0, 13], [X, 96, 0, 4]], colour: '#ffb8fa', paint: true, soft: 22, glow: 0.7, gloss: 2 },
  ...[[-1, '#ffe8ff'], [1, '#ff9cf4']].map(([s, colour]) => ({ way: [[X, 278, 0, 0.6], [X + s * 21, 210, 0, 1.8], [X + s * 18, 116, 0, 1.8], [X, 16, 0, 0.6]], colour, paint: true, soft: 1, glow: 0.9 })),
];
const splinters = [[30, 262, 17, 84, -1.78], [40, 130, 12, 56, -1.45], [330, 262, 17, 84, -1.36], [320, 130, 12, 56, -1.69]].map(([x, y, r, long, a]) => crystal(x, y, 0, r, a, long, '#8a1ce0', '#f0a8ff'));
const bolt = (points) => [{ way: points.map(([x, y]) => [x, y, 0, 5]), colour: '#ff8cf4', glow: 1, gloss: 0 }, { way: points.map(([x, y]) => [x, y, 6, 2.2]), colour: '#ffffff', glow: 1, gloss: 0 }];
const arcs = [...bolt([[104, 236], [122, 222], [130, 236], [146, 216]]), ...bolt([[104, 130], [124, 142], [130, 124], [152, 132]]), ...bolt([[126, 44], [140, 56], [150, 42], [170, 50]])];
/** Light, not crystal: the magic stones that fly over the sea are violet crystals. */
const shot = [
  { halo: [60, 62, 60], colour: '#ffd83c', strength: 0.95 },
  { way: flame(60, 70, 1.57, 104, 0.2, 18, -8), colour: '#ffe24c', tip: '#ff5a9c', glow: 0.85 },
  ball(60, 56, 10, 27, '#ffe860', { gloss: 1.8, glow: 0.5 }),
  ball(53, 47, 0, 13, '#ffffff', { paint: true, soft: 9, glow: 1 }),
];
export const layers = { base, splinters, barrel, core, arc: [...arcs, ...mirror(arcs, X)], shot };
export const joints = { base: [X, Y], splinters: [X, 180, 'barrel'], barrel: [X, Y], core: [X, 160, 'barrel'], arc: [X, 160, 'barrel'], shot: [60, 56] };
export const poses = { idle: { core: [0, -5], splinters: [0, 6] }, fire: { barrel: [0, 22, 0, 0.97], core: [0, 14, 0, 1.08], splinters: [0, -10, 0, 1.15], arc: [] } };
