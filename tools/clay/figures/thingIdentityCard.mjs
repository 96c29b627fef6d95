// An identity card.
import { ball, tube, turned } from '../shapes.mjs';

/** With round corners. */
const box = (l, t, r, b, c) => [[r - c, t + c], [r - c, b - c], [l + c, b - c], [l + c, t + c]].flatMap(([x, y], i) => [0, 1, 2, 3, 4].map((k) => [x + Math.cos(((k / 4 + i - 1) * Math.PI) / 2) * c, y + Math.sin(((k / 4 + i - 1) * Math.PI) / 2) * c]));
const row = (y, to) => tube([[160, y, 14, 10], [to, y, 14, 10]], '#d8904a', '#d8904a', { flat: 0.5 });
export const layers = {
  body: turned([
    { area: box(6, 34, 250, 222, 26), sharp: true, z: 0, round: 14, colour: '#fff3cf', tip: '#fffaf0', glow: 0.25 },
    { area: [[6, 82], ...box(6, 34, 250, 120, 26).filter(([, y], i) => i > 14 && y < 64), ...box(6, 34, 250, 120, 26).filter(([, y], i) => i < 5 && y < 64), [250, 82]], sharp: true, z: 5, round: 14, colour: '#e8202c', tip: '#f0343a', glow: 0.15 },
    { area: box(26, 100, 138, 206, 12), sharp: true, z: 8, round: 8, colour: '#7fd8ff', glow: 0.3 },
    { way: [[58, 190, 14, 17], [82, 178, 18, 23], [106, 190, 14, 17]], colour: '#7a34d8', tip: '#8a44e4', flat: 0.7, glow: 0.15 },
    ball(82, 138, 18, 26, '#ffb070', { glow: 0.25, flat: 0.8 }),
    ball(82, 128, 22, 25, '#8a4a1c', { flat: 0.8, cut: [0.1, 1, 140] }),
    row(122, 226), row(154, 226), row(186, 200),
  ], 128, 128, -9, 0.95),
};
