// A garden wall with a round gate in it; one end has fallen.
import { mix, oval, tube } from '../shapes.mjs';
export const size = [480, 380];
export const foot = [240, 330];
const WALL = '#857f98';
const PALE = '#b2adc0';
const TILE = '#64788e';
const LIGHT = '#a2b6c2';
const hole = Array.from({ length: 27 }, (_, i) => { const a = Math.PI * (0.62 + (i / 26) * 1.76); return [220 + Math.cos(a) * 112, 226 + Math.sin(a) * 112]; });
const tiles = Array.from({ length: 27 }, (_, i) => 24 + i * 13);
export const lumps = [
  { area: [[20, 364], [10, 280], [24, 210], [16, 96], [366, 96], [372, 128], [396, 136], [392, 176], [416, 190], [414, 250], [440, 262], [446, 364], [272, 364], ...hole.slice().reverse(), [168, 364]], z: -20, round: 8, sharp: true, colour: WALL, tip: mix(WALL, PALE, 0.4), rough: [44, 3, 2] },
  tube([...hole.map(([x, y]) => [x, y, -8, 12])], PALE, mix(PALE, '#ffffff', 0.2), { groove: [3, 2] }),
  ...tiles.map((x, i) => tube([[x, 74, 2, 6], [x - 1, 92, 8, 6.4], [x - 2, 112 + (i > 23 ? 6 : 0), 8, 6.6]], mix(TILE, LIGHT, 0.2), mix(TILE, LIGHT, 0.7))),
  tube([[14, 66, 10, 10], [180, 70, 10, 10], [352, 70, 10, 10]], TILE, LIGHT),
  tube([[16, 66, 12, 10], [2 + 8, 50, 12, 7], [18, 38, 12, 3]], LIGHT),
  ...[[424, 338, 20, 0.2], [456, 346, 16, -0.3], [400, 350, 15, 0.1]].map(([x, y, r, turn]) => ({ area: oval(x, y, r * 1.3, r, turn), z: 6, round: r * 0.8, colour: WALL, tip: PALE, rough: [26, 4, 3] })),
];
export const scale = 0.9;
