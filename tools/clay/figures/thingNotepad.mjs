// A notepad and a pencil: complaints.
import { ball, GOLD, tube, turned } from '../shapes.mjs';

/** With round corners. */
const box = (l, t, r, b, c) => [[r - c, t + c], [r - c, b - c], [l + c, b - c], [l + c, t + c]].flatMap(([x, y], i) => [0, 1, 2, 3, 4].map((k) => [x + Math.cos(((k / 4 + i - 1) * Math.PI) / 2) * c, y + Math.sin(((k / 4 + i - 1) * Math.PI) / 2) * c]));
const row = (y, to) => tube([[62, y, 12, 9], [to, y, 12, 9]], '#1e86e0', '#1e86e0', { flat: 0.5, glow: 0.2 });
export const layers = {
  body: [
    ...turned([
      { area: box(28, 30, 212, 248, 18), sharp: true, z: -10, round: 12, colour: '#e8c890' },
      { area: box(28, 24, 212, 238, 18), sharp: true, z: 0, round: 12, colour: '#fff3cf', tip: '#fffaf0', glow: 0.3 },
      { area: box(28, 20, 212, 76, 18), sharp: true, z: 6, round: 16, colour: '#e8202c', tip: '#f0343a', glow: 0.15 },
      ...[74, 120, 166].map((x) => tube([[x, 12, 20, 10], [x, 48, 26, 10]], '#ffffff', '#dce6fa', { gloss: 1.6, glow: 0.2 })),
      row(112, 176), row(146, 176), row(180, 130),
    ], 128, 128, -7, 0.97),
    // the pencil
    ...turned([
      tube([[194, 92, 40, 17], [194, 104, 40, 17]], '#ff7a5a', '#ff7a5a', { glow: 0.2 }),
      { spun: { from: [194, 204, 40], to: [194, 108, 40], wide: [[0, 19], [1, 19]] }, colour: GOLD.main, tip: GOLD.light, sharp: true, glow: 0.25, gloss: 1.4 },
      { spun: { from: [194, 240, 40], to: [194, 204, 40], wide: [[0, 3], [1, 19]] }, colour: '#ffe0b0', sharp: true, glow: 0.2 },
      ball(194, 236, 40, 8, '#3a2040'),
    ], 194, 172, 34, 0.98),
  ],
};
