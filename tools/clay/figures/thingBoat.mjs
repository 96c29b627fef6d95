// A boat that sets sail: the first days.
import { ball, tube } from '../shapes.mjs';
export const size = [256, 256], hidden = [], joints = { body: [128, 128] }, poses = {};

export const layers = { body: [
  tube([[132, 30, -10, 7], [132, 190, -10, 8]], '#8a4a1c', '#d8904a'),
  { area: [[146, 24], [146, 24], [206, 92], [226, 164], [226, 164], [146, 168], [146, 168]], z: 0, round: 24, colour: '#fffaf0', tip: '#ffe0b0', glow: 0.2 },
  { area: [[118, 48], [118, 48], [66, 108], [36, 162], [36, 162], [118, 166], [118, 166]], z: 0, round: 24, colour: '#ff7a5a', tip: '#e8202c', glow: 0.2 },
  tube([[134, 26, 6, 6], [160, 16, 6, 9], [182, 24, 6, 3]], '#ffcc14', '#ffe24e', { glow: 0.3 }),
  { area: [[14, 176], [14, 176], [128, 184], [244, 174], [244, 174], [210, 236], [210, 236], [54, 238], [54, 238]], z: 20, round: 26, colour: '#4cb4ff', tip: '#1660c4', gloss: 1.6 },
  tube([[18, 178, 34, 9], [128, 188, 40, 10], [240, 177, 34, 9]], '#ffffff', '#ffffff', { gloss: 1.4 }),
  ...[84, 128, 172].map((x) => ball(x, 212, 40, 9, '#ffe24e', { glow: 0.4 })),
] };
