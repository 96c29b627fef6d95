// The essence of crystals, in a flask.
import { ball, line, ring, tube } from '../shapes.mjs';

const GLASS = { gloss: 2.2, glow: 0.25 };
export const layers = { body: [
  tube([[128, 40, -4, 24], [128, 90, -4, 26]], '#c8ecff', '#a0dcff', GLASS),
  ball(128, 160, 0, 88, '#a8e4ff', GLASS),
  ball(128, 160, 0, 76, '#ff4ab0', { paint: true, glow: 0.6, gloss: 2.2, cut: [0, -1, -140] }),
  ball(128, 186, 0, 46, '#ffb0f0', { paint: true, soft: 34, glow: 0.9, gloss: 2.2 }),
  ...[[96, 168, 10], [150, 156, 8], [160, 188, 12], [118, 200, 7]].map(([x, y, r]) => ball(x, y, 0, r, '#fff0ff', { paint: true, soft: 2, glow: 1 })),
  line([[60, 150], [70, 120], [92, 100]], '#ffffff', 8, { soft: 3, glow: 1 }),
  { way: ring(128, 66, 6, 24, 10, 0.3), colour: '#ffffff', ...GLASS },
  tube([[128, 18, 4, 21], [128, 46, 4, 19]], '#d8904a', '#8a4a1c', { gloss: 0.8 }),
] };
