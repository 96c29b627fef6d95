// A safe.
import { ball, GOLD, ring, tube } from '../shapes.mjs';

/** With round corners. */
const box = (l, t, r, b, c) => [[r - c, t + c], [r - c, b - c], [l + c, b - c], [l + c, t + c]].flatMap(([x, y], i) => [0, 1, 2, 3, 4].map((k) => [x + Math.cos(((k / 4 + i - 1) * Math.PI) / 2) * c, y + Math.sin(((k / 4 + i - 1) * Math.PI) / 2) * c]));
/** The middle of the wheel on its door. */
const X = 114;
const Y = 124;
export const layers = {
  body: [
    tube([[52, 228, -20, 20], [52, 234, -20, 18]], '#4a5878'), tube([[186, 228, -20, 20], [186, 234, -20, 18]], '#4a5878'),
    { area: box(120, 20, 248, 226, 26), sharp: true, z: -20, round: 20, colour: '#6a78a8', tip: '#7a88b8' },
    { area: box(8, 12, 214, 234, 26), sharp: true, z: -4, round: 20, colour: '#9cacd0', tip: '#b8c8e6', glow: 0.1 },
    { area: box(30, 34, 192, 212, 16), sharp: true, z: 10, round: 3, colour: '#35406a', gloss: 0 },
    { area: box(38, 42, 184, 204, 14), sharp: true, z: 14, round: 16, colour: '#dce6fa', tip: '#eef4ff', glow: 0.15 },
    // hinges, and the wheel that opens it
    ...[78, 168].map((y) => tube([[34, y - 12, 22, 11], [34, y + 12, 22, 11]], GOLD.main, GOLD.main, { gloss: 1.6, glow: 0.15 })),
    ...[-1.57, 0.52, 2.62].map((a) => tube([[X, Y, 40, 10], [X + Math.cos(a) * 46, Y + Math.sin(a) * 46, 40, 10]], GOLD.main, GOLD.main, { gloss: 1.5, glow: 0.15 })),
    { way: ring(X, Y, 42, 50, 13), colour: GOLD.main, gloss: 1.6, glow: 0.15 },
    ball(X, Y, 44, 21, '#e8202c', { gloss: 2, flat: 0.8, glow: 0.1 }),
  ],
};
