// A padlock, shut or open.
import { ball, GOLD, tube, turned } from '../shapes.mjs';
export const palettes = { shut: { open: false }, open: { open: true } };

/** With round corners. */
const box = (l, t, r, b, c) => [[r - c, t + c], [r - c, b - c], [l + c, b - c], [l + c, t + c]].flatMap(([x, y], i) => [0, 1, 2, 3, 4].map((k) => [x + Math.cos(((k / 4 + i - 1) * Math.PI) / 2) * c, y + Math.sin(((k / 4 + i - 1) * Math.PI) / 2) * c]));
const bow = tube([[72, 146, -14, 18], [72, 88, -14, 18], [88, 44, -14, 18], [128, 26, -14, 18], [168, 44, -14, 18], [184, 88, -14, 18], [184, 146, -14, 18]], '#c8d4ec', '#f4f8ff', { gloss: 2, glow: 0.1 });
const dark = { paint: true, gloss: 0, glow: 0.4 };
export const layers = ({ open }) => ({
  body: turned([
    ...(open ? turned([{ ...bow, way: bow.way.map(([x, y, ...more], i) => [x, i ? y : 116, ...more]) }], 184, 150, 30) : [bow]),
    { area: box(28, 112, 228, 246, 34), sharp: true, z: 0, round: 34, flat: 0.8, colour: GOLD.main, gloss: 1.6, glow: 0.2 },
    ball(128, 166, 0, 22, '#7a2c04', dark),
    tube([[128, 166, 0, 10], [128, 212, 0, 15]], '#7a2c04', '#7a2c04', dark),
  ], 128, 128, open ? -4 : -8, open ? 0.88 : 0.96),
});
