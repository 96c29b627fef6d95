// A machine that makes soy milk.
import { ball, line, tube } from '../shapes.mjs';

const SHINE = { gloss: 1.6, glow: 0.1 };
export const layers = { body: [
  tube([[180, 92, 0, 14], [228, 104, 0, 15], [230, 160, 0, 15], [184, 188, 0, 14]], '#2fae3a', '#7ad850', SHINE),
  { spun: { from: [112, 74, 0], to: [112, 240, 0], wide: [[0, 72], [0.5, 78], [0.92, 72], [1, 64]] }, colour: '#ffffff', tip: '#d8e4f4', flat: 0.7, ...SHINE },
  tube([[44, 100, 0, 16], [18, 88, 0, 11]], '#ffffff', '#ffffff', { blend: 6, ...SHINE }),
  { spun: { from: [112, 22, 6], to: [112, 82, 6], wide: [[0, 42], [0.3, 66], [1, 78]] }, colour: '#a6f06a', tip: '#2fae3a', flat: 0.7, ...SHINE },
  ball(112, 20, 20, 16, '#fff3cf', SHINE),
  ball(112, 160, 40, 34, '#2fae3a', { flat: 0.4, ...SHINE }),
  line([[112, 142], [112, 160]], '#ffffff', 5, { glow: 0.8 }), line([[98, 150], [97, 168], [112, 178], [127, 168], [126, 150]], '#ffffff', 4.5, { glow: 0.8 }),
] };
