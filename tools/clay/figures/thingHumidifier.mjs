// A humidifier, with a drop on it and mist above.
import { ball, line, tube } from '../shapes.mjs';

const SHINE = { gloss: 1.6, glow: 0.15 };
export const layers = { body: [
  ...[[92, 44, 24], [128, 28, 30], [166, 42, 25], [112, 60, 24], [146, 62, 24]].map(([x, y, r]) => ball(x, y, -10, r, '#d8f2ff', { blend: 6, glow: 0.6 })),
  { spun: { from: [128, 78, 0], to: [128, 246, 0], wide: [[0, 30], [0.1, 56], [0.45, 88], [0.8, 90], [1, 70]] }, colour: '#ffffff', tip: '#a8ccf4', flat: 0.7, ...SHINE },
  tube([[106, 84, 30, 9], [128, 88, 40, 10], [150, 84, 30, 9]], '#1e86e0', '#5ab8ff', SHINE),
  tube([[128, 126, 56, 4], [128, 152, 60, 19], [128, 174, 58, 30]], '#1e86e0', '#3fb8ff', { flat: 0.5, gloss: 2, glow: 0.3 }),
  line([[112, 172], [114, 186]], '#ffffff', 4, { glow: 1 }),
] };
