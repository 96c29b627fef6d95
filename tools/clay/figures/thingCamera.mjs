// A camera.
import { ball, GOLD, ring, tube, turned } from '../shapes.mjs';

/** With round corners. */
const box = (l, t, r, b, c) => [[r - c, t + c], [r - c, b - c], [l + c, b - c], [l + c, t + c]].flatMap(([x, y], i) => [0, 1, 2, 3, 4].map((k) => [x + Math.cos(((k / 4 + i - 1) * Math.PI) / 2) * c, y + Math.sin(((k / 4 + i - 1) * Math.PI) / 2) * c]));
export const layers = {
  body: turned([
    tube([[196, 58, -10, 17], [196, 70, -10, 17]], '#e8202c', '#ff5a4a', { glow: 0.2 }),
    { area: [[78, 84], [78, 84], [96, 34], [96, 34], [160, 34], [160, 34], [178, 84], [178, 84]], z: -8, round: 16, colour: '#9a54f0', tip: '#8a44e4', glow: 0.15 },
    { area: box(6, 64, 250, 220, 34), sharp: true, z: 0, round: 26, colour: '#8a44e4', tip: '#7a34d8', glow: 0.15 },
    tube([[36, 104, 24, 12], [54, 104, 24, 12]], GOLD.pale, GOLD.pale, { glow: 0.6 }),
    { way: ring(128, 144, 30, 56, 17), colour: '#fffaf0', glow: 0.2, gloss: 1.6 },
    ball(128, 144, 4, 46, '#1a1040', { flat: 0.7, gloss: 1.6 }),
    ball(128, 144, 0, 32, '#1e86e0', { paint: true, soft: 8, glow: 0.4 }),
    ball(114, 128, 0, 11, '#ffffff', { paint: true, soft: 2, glow: 1 }),
  ], 128, 128, -7, 0.97),
};
