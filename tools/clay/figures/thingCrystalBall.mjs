// A crystal ball on a golden foot: it knows what will come.
import { ball, GOLD, line, METAL, tube, wind } from '../shapes.mjs';

export const layers = { body: [
  { spun: { from: [128, 186, -30], to: [128, 250, -30], wide: [[0, 60], [0.35, 48], [0.7, 74], [1, 84]] }, colour: GOLD.pale, tip: GOLD.main, flat: 0.6, ...METAL },
  ball(128, 108, 0, 98, '#8a4cf4', { gloss: 2.2, glow: 0.3 }),
  ball(128, 124, 0, 74, '#e070ff', { paint: true, soft: 50, glow: 0.7, gloss: 2.2 }),
  { way: wind(92, 156, -0.4, 190, 13, () => -4.6, { end: 0.2 }).map(([x, y, , r]) => [x, y, 0, r]), colour: '#ffe0ff', paint: true, soft: 10, glow: 1, gloss: 2.2 },
  line([[50, 98], [60, 68], [86, 44]], '#ffffff', 8, { soft: 3, glow: 1 }),
  tube([[62, 182, 26, 10], [94, 200, 50, 13], [128, 206, 56, 14], [162, 200, 50, 13], [194, 182, 26, 10]], GOLD.main, GOLD.pale, METAL),
] };
