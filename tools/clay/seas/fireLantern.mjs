// A lantern of stone on the way to the palace.
import { block, roof } from '../shapes/landscapes.mjs';
import { ball, tube } from '../shapes.mjs';

export const size = [120, 190];
export const mist = ['#8c3446', '#340f34', 0.15, 0.5];
export const lumps = [
  { halo: [60, 74, 58], colour: '#ffb060', strength: 0.55 },
  { spun: { from: [60, 100, 0], to: [60, 186, 0], wide: [[0, 30], [0.1, 26], [0.22, 12], [0.7, 12], [0.84, 22], [1, 34]] }, flat: 0.7, colour: '#7c4a58', gloss: 0.3 },
  block(38, 58, 82, 100, 4, '#8c5660'),
  { area: [[46, 66], [74, 66], [74, 94], [46, 94]], paint: true, colour: '#ffc878', glow: 1, soft: 2 },
  tube([[60, 62, 12, 2], [60, 98, 12, 2]], '#7c4a58'), tube([[44, 80, 12, 2], [76, 80, 12, 2]], '#7c4a58'),
  ...roof(60, 30, 14, 8, 42, 28, 10, { tile: '#7a5464', light: '#98707a', trim: '#b07c66', rows: 5 }),
  tube([[60, 30, 20, 7], [60, 20, 20, 3]], '#b07c66'), ball(60, 16, 20, 6, '#b07c66'),
];
