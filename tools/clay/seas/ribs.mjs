// What is left of a great whale: its ribs stand like the arches of a hall.
import { mix, tube } from '../shapes.mjs';
export const size = [640, 400];
export const foot = [300, 368];
const BONE = '#7f8aa0';
const PALE = '#c2ccd6';
const spine = (t) => [46 + t * 500, 352 - Math.sin(t * 2.6) * 26];
const high = (t) => 90 + 210 * Math.sin(Math.PI * (0.2 + t * 0.66)) ** 1.4;
const rib = (t, side, r, z, a, b) => {
  const [x, y] = spine(t);
  const h = high(t);
  const lean = 34 + t * 20;
  return tube([[x, y, z, r * 1.15], [x - 22 * side, y - h * 0.36, z + 6, r], [x - 10 * side + lean * 0.3, y - h * 0.74, z + 8, r * 0.9], [x + lean * 0.8 + side * 14, y - h * 0.97, z + 6, r * 0.66], [x + lean * 1.35 + side * 34, y - h * 0.93, z, r * 0.3]], a, b);
};
const row = [0.04, 0.17, 0.3, 0.43, 0.56, 0.69, 0.81, 0.91];
export const lumps = [
  ...row.map((t) => rib(t + 0.035, -0.5, 9, -50, mix(BONE, '#4a5878', 0.6), mix(BONE, '#4a5878', 0.3))),
  ...Array.from({ length: 17 }, (_, i) => { const [x, y] = spine(i / 16); const r = 22 - Math.abs(i - 6) * 0.9; return tube([[x, y, -16, r], [x + 8, y - r * 1.6, -18, r * 0.4]], BONE, mix(BONE, PALE, 0.6), { blend: 3 }); }),
  ...row.map((t) => rib(t, 1, 12, 0, BONE, PALE)),
];
export const scale = 0.8;
