// A golden cup with a star.

import { ring, star, tube, turned } from '../shapes.mjs';

const G = '#ffa800';
const L = '#ffe24e';
const M = { gloss: 1.7, glow: 0.2 };
export const layers = { body: turned([
  ...[-1, 1].map((s) => tube([[128 + s * 58, 54, -20, 12], [128 + s * 96, 46, -20, 13], [128 + s * 106, 78, -20, 13], [128 + s * 82, 114, -20, 12], [128 + s * 44, 130, -20, 10]], G, L, M)),
  { spun: { from: [128, 140, -10], to: [128, 216, -10], wide: [[0, 24], [0.25, 16], [0.55, 18], [0.85, 40], [1, 50]] }, colour: L, tip: G, ...M, flat: 0.8 },
  tube([[80, 228, 6, 20], [176, 228, 6, 20]], '#ff4a3c', '#d8142a', { gloss: 1.3, glow: 0.2 }),
  { spun: { from: [128, 34, -20], to: [128, 160, -20], wide: [[0, 80], [0.3, 78], [0.6, 64], [0.85, 38], [1, 16]] }, colour: L, tip: '#ff9c00', flat: 0.7, ...M },
  { area: ring(128, 34, 0, 74, 0, 0.26).slice(0, -1).map(([x, y]) => [x, y]), z: 40, round: 4, colour: '#a84a04', tip: '#d87800' },
  { way: ring(128, 34, 42, 78, 10, 0.26), colour: G, tip: L, ...M },
  { area: star(124, 98, 42, 20), sharp: true, z: 38, round: 12, colour: '#fff0a0', tip: '#fffbe0', gloss: 1.4, glow: 0.35 },
], 128, 128, 5) };
