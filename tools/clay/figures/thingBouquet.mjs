// A bouquet: a gift at the table.
import { ball, GOLD, tube, turned } from '../shapes.mjs';

const flower = (x, y, z, r, colour, tip) => [
  ...[0, 1, 2, 3, 4].map((i) => { const a = (i * Math.PI * 2) / 5 - Math.PI / 2; return ball(x + Math.cos(a) * r * 0.56, y + Math.sin(a) * r * 0.56, z, r * 0.5, colour, { tip, flat: 0.7, glow: 0.25 }); }),
  ball(x, y, z + r * 0.22, r * 0.36, GOLD.pale, { glow: 0.5 }),
];
const leaf = (x, y, x1, y1) => tube([[x, y, -30, 14], [(x + x1) / 2, (y + y1) / 2, -26, 26], [x1, y1, -30, 5]], '#2fae3a', '#5cd04a', { flat: 0.6, glow: 0.2 });
export const layers = {
  body: turned([
    leaf(90, 110, 6, 78), leaf(166, 110, 250, 78), leaf(100, 70, 60, 6), leaf(156, 70, 196, 6),
    // the paper, the flowers, and the ribbon
    { spun: { from: [128, 256, -20], to: [128, 92, -20], wide: [[0, 46], [0.24, 26], [0.56, 74], [1, 104]] }, flat: 0.4, colour: '#fff3cf', tip: '#fff3cf', glow: 0.3 },
    ...flower(128, 48, 24, 52, '#ffffff', '#ffffff'),
    ...flower(62, 86, 30, 52, '#e8202c', '#ff4a3c'),
    ...flower(194, 86, 30, 52, '#e8202c', '#ff4a3c'),
    ...flower(128, 114, 42, 52, '#ff9ac4', '#ffb4d4'),
    ...[-1, 1].map((side) => tube([[128, 212, 54, 9], [128 + side * 28, 196, 56, 17], [128 + side * 46, 212, 54, 17], [128 + side * 20, 222, 54, 10]], '#e8202c', '#ff4a3c', { glow: 0.2, blend: 3 })),
    ball(128, 212, 66, 16, '#ff7a5a', { glow: 0.2 }),
  ], 128, 132, 10, 0.92),
};
