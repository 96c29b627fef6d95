// A hair dryer.
import { ball, line, tube } from '../shapes.mjs';

const SHINE = { gloss: 1.7, glow: 0.15 };
export const layers = { body: [
  tube([[92, 128, -10, 26], [98, 180, -6, 25], [112, 226, -4, 24]], '#b8164c', '#e0306a', SHINE),
  tube([[100, 160, 18, 8], [104, 180, 20, 8]], '#ffffff', '#ffffff', SHINE),
  tube([[80, 84, 0, 62], [140, 76, 0, 46], [176, 72, 0, 36]], '#ff5a8a', '#ff8ab0', SHINE),
  { spun: { from: [170, 73, 0], to: [214, 66, 0], wide: [[0, 40], [0.5, 36], [1, 46]] }, colour: '#5a3ab8', tip: '#8a5af0', ...SHINE },
  ball(70, 84, 34, 34, '#ffe0ea', { flat: 0.6, ...SHINE }),
  ...[-14, 0, 14].map((dy) => line([[50, 84 + dy], [90, 84 + dy]], '#b8164c', 4)),
  ...[36, 66, 98].map((y, i) => line([[226, y], [248, y + (i - 1) * 8]], '#ffffff', 5)).map((it) => ({ ...it, paint: false, glow: 0.8 })),
] };
