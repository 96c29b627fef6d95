// A picture in its frame: the album.
import { ball, GOLD, turned } from '../shapes.mjs';

/** With round corners. */
const box = (l, t, r, b, c) => [[r - c, t + c], [r - c, b - c], [l + c, b - c], [l + c, t + c]].flatMap(([x, y], i) => [0, 1, 2, 3, 4].map((k) => [x + Math.cos(((k / 4 + i - 1) * Math.PI) / 2) * c, y + Math.sin(((k / 4 + i - 1) * Math.PI) / 2) * c]));
const paint = { paint: true, gloss: 0.3, glow: 0.4 };
export const layers = {
  body: turned([
    { area: box(20, 34, 236, 222, 18), sharp: true, z: -4, round: 3, colour: '#8fe0ff', gloss: 0.3, glow: 0.4 },
    ball(168, 94, 0, 24, '#ffffff', paint),
    { area: [[20, 222], [20, 160], [84, 104], [132, 152], [216, 222]], round: 1, colour: '#7a34d8', ...paint },
    { area: [[40, 226], [110, 178], [166, 138], [236, 176], [236, 226]], round: 1, colour: '#2fae3a', ...paint },
    { way: [...box(26, 40, 230, 216, 16), [214, 40]].map(([x, y]) => [x, y, 6, 19]), colour: GOLD.main, gloss: 1.6, glow: 0.2 },
  ], 128, 128, 7, 0.95),
};
