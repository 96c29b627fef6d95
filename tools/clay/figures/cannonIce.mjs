// The Ice Crystal: a barrel of clear ice before a snowflake that turns; somebody was too slow, and is frozen in it.

import { around, band, both, foot, mouth, X, Y } from '../shapes/greatCannons.mjs';
import { ball, egg, eye, lids, tube } from '../shapes.mjs';

export { frames, size } from '../shapes/greatCannons.mjs';

const ICE = '#2f96f4', PALE = '#a8e8ff', DEEP = '#1c5cd8', SNOW = '#f4fbff';
/** A crystal from its root to its point. */
const crystal = (x, y, z, r, x1, y1, colour = ICE, tip = PALE, more) => {
  const at = (t, w) => [x + (x1 - x) * t, y + (y1 - y) * t, z, r * w];
  return tube([at(0, 0.7), at(0.35, 0.95), at(0.66, 1), at(0.7, 0.98), at(0.84, 0.52), at(1, 0.04)], colour, tip, { facets: 3, gloss: 1.5, glow: 0.25, ...more });
};
/** The middle of the snowflake. */
const FX = X;
const FY = 172;
const arm = (i) => {
  const a = (i / 6) * Math.PI * 2 - Math.PI / 2;
  const at = (far) => [FX + Math.cos(a) * far, FY + Math.sin(a) * far];
  const twig = (from, long, r) => [1, -1].map((side) => { const [x, y] = at(from); return crystal(x, y, -32, r, x + Math.cos(a + side * 0.9) * long, y + Math.sin(a + side * 0.9) * long, '#9ae4ff', SNOW); });
  return [...twig(66, 66, 13), ...twig(108, 44, 11), crystal(...at(10), -30, 16, ...at(170), '#7ad4ff', SNOW)];
};
const frozen = [
  // the dark of the ice around him
  { way: egg(X, 280, 0, 44, 34), colour: '#1450c8', paint: true, soft: 14, gloss: 1 },
  { area: [[X + 20, 280], [X + 20, 280], [X + 44, 258], [X + 38, 280], [X + 44, 302]], z: 64, round: 6, colour: '#ff8a1c', flat: 0.6, glow: 0.3 },
  { way: egg(X - 8, 280, 64, 32, 25), colour: '#ff8a1c', flat: 0.45, glow: 0.25 },
  tube([[X + 4, 258, 0, 4.5], [X + 8, 280, 0, 5], [X + 4, 302, 0, 4.5]], SNOW, SNOW, { paint: true }),
  ...eye(X - 18, 273, 70, 12, { look: [0, -0.1], size: 0.5 }),
  ball(X - 30, 291, 70, 5, '#7a1a10', { flat: 0.5 }),
  // the light on the ice above him
  tube([[X - 34, 250, 0, 3], [X - 8, 246, 0, 4], [X + 20, 250, 0, 3]], SNOW, SNOW, { paint: true, glow: 0.8, soft: 2 }),
];
export const layers = {
  base: [
    ...foot(92, ['#3a7ae8', '#1a3a9a', PALE], { glow: 0.1 }),
    ...around(14, 80, (x, y, _a, i) => ball(x, y, -12, i % 2 ? 15 : 19, SNOW, { blend: 5, gloss: 0.5 })),
  ],
  flake: [0, 1, 2, 3, 4, 5].flatMap(arm),
  barrel: [
    ...both([crystal(146, 330, -4, 24, 84, 214, DEEP, '#7ad4ff'), crystal(144, 318, 4, 20, 116, 176, ICE, PALE)]),
    ...both([crystal(X - 34, 80, 6, 17, X - 66, 6, ICE, SNOW), crystal(X - 16, 70, 0, 14, X - 28, -2, ICE, SNOW)]),
    tube([[X, 350, 4, 44], [X, 324, 4, 60], [X, 280, 4, 62], [X, 220, 4, 52], [X, 140, 4, 42], [X, 60, 4, 40]], '#1f78ec', '#7ad0ff', { facets: 4, gloss: 1.5, glow: 0.15 }),
    ...frozen,
    band(196, 49, 9, SNOW, SNOW, { gloss: 0.6, z: 4 }), band(118, 42, 8, SNOW, SNOW, { gloss: 0.6, z: 4 }),
    ...[[-50, 338, 18], [-30, 356, 22], [0, 364, 25], [30, 356, 22], [50, 338, 18]].map(([x, y, r]) => ball(X + x, y, 40, r, SNOW, { blend: 6, gloss: 0.5 })),
    ...[-42, -22, 4, 26, 43].map((x, i) => tube([[X + x, 56, 40, 9], [X + x, 70 + (i % 3) * 9, 40, 2]], SNOW, SNOW, { blend: 3, gloss: 0.7 })),
    ...mouth(X, 46, 44, 42, 12, SNOW, { dark: '#0c2a7a', light: '#4ae0ff', gloss: 0.8 }),
  ],
  lid: lids(eye(X - 18, 273, 70, 12), '#ff9a2c'),
  shot: [
    { halo: [60, 60, 60], colour: '#8ae4ff', strength: 2.2 },
    ...both([crystal(X - 22, 118, 0, 11, X - 44, 40, ICE, SNOW, { glow: 0.5 }), crystal(X - 12, 128, 2, 9, X - 26, 172, ICE, SNOW, { glow: 0.5 })]).map((l) => ({ ...l, way: l.way.map(([x, ...r]) => [x - 120, ...r]) })),
    crystal(60, 136, 10, 25, 60, 4, '#3aa8f8', '#ffffff', { glow: 0.4 }),
  ],
};
export const joints = { base: [X, Y], barrel: [X, Y], flake: [FX, FY, 'barrel'], lid: [X, 273, 'barrel'], shot: [60, 60] };
export const poses = { idle: { flake: [0, 0, 360] }, fire: { barrel: [0, 28], flake: [0, 0, 60, 1.15] } };
