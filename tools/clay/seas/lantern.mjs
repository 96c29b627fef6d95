// A stone lantern in which a pearl still shines.
import { mix, tube } from '../shapes.mjs';
export const size = [180, 290];
export const foot = [90, 266];
const STONE = '#7d7c94';
const PALE = '#b4b4c6';
export const lumps = [
  { area: [[56, 108], [124, 108], [120, 164], [60, 164]], z: -20, round: 5, sharp: true, colour: '#5a5274' },
  { way: [[90, 138, -6, 19]], colour: '#ffe2b0', glow: 0.9 },
  ...[60, 120].map((x) => tube([[x, 108, 2, 7], [x, 164, 2, 7]], STONE, PALE)),
  tube([[90, 190, 0, 17], [90, 225, 0, 15], [90, 252, 0, 20]], PALE, STONE),
  tube([[52, 172, 6, 11], [128, 172, 6, 11]], mix(STONE, PALE, 0.4), PALE),
  tube([[62, 186, 2, 9], [118, 186, 2, 9]], STONE),
  { area: [[30, 106], [58, 82], [78, 58], [102, 58], [122, 82], [150, 106], [90, 114]], z: 0, round: 16, colour: mix(STONE, PALE, 0.4), tip: PALE },
  tube([[24, 98, 8, 6], [50, 106, 12, 8], [90, 110, 14, 8], [130, 106, 12, 8], [156, 98, 8, 6]], PALE),
  tube([[90, 58, 6, 12], [90, 42, 6, 11], [90, 26, 6, 3]], PALE),
  tube([[52, 266, 6, 14], [128, 266, 6, 14]], STONE, PALE),
  { halo: [90, 138, 78], colour: '#ffd8a0', strength: 0.5 },
];
