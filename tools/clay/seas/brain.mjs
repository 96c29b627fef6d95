// Two round corals with winding furrows.
import { egg, tube } from '../shapes.mjs';
export const size = [320, 220];
export const foot = [160, 186];
export const lumps = [
  { way: egg(128, 128, 0, 104, 92), colour: '#c6bac4', tip: '#f2e8ec', maze: [70, 6], rough: [60, 8, 2] },
  { way: egg(246, 160, 8, 58, 50), colour: '#cec2cc', tip: '#f2e8ec', maze: [60, 5], rough: [50, 6, 2] },
  tube([[20, 206, 30, 16], [120, 214, 40, 24], [290, 208, 30, 14]], '#7a6c80', '#887a8c', { rough: [24, 6, 5], blend: 6 }),
];
export const scale = 0.7;
