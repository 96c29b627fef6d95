// A bounty, hunted by the whole table.
import { ball, GOLD, METAL, tube } from '../shapes.mjs';

const BONE = ['#ffffff', '#f0e4d0', { gloss: 1.2, glow: 0.15 }];
export const layers = { body: [
  tube([[34, 30, 0, 10], [34, 244, 0, 10]], '#d8904a', '#8a4a1c', { gloss: 1.2 }), ball(34, 22, 4, 17, GOLD.main, METAL),
  { area: [[40, 38], [40, 38], [96, 26], [160, 50], [244, 34], [244, 34], [232, 112], [242, 186], [242, 186], [162, 200], [96, 176], [40, 190], [40, 190]], z: 0, round: 18, colour: '#e8303c', tip: '#a80c24', gloss: 1.2 },
  tube([[86, 150, 12, 9], [196, 176, 12, 9]], ...BONE), tube([[90, 176, 12, 9], [194, 148, 12, 9]], ...BONE),
  ball(142, 98, 10, 46, BONE[0], { flat: 0.6, ...BONE[2] }), tube([[122, 138, 14, 18], [162, 138, 14, 18]], BONE[0], BONE[0], { flat: 0.6, blend: 6 }),
  ball(124, 102, 0, 14, '#3a1030', { paint: true }), ball(160, 102, 0, 14, '#3a1030', { paint: true }), ball(142, 122, 0, 6, '#3a1030', { paint: true }),
] };
