// A horn of shell that summons.

import { along, METAL, oval, tooth, tube, turned } from '../shapes.mjs';

const SHELL = { gloss: 1.6, glow: 0.12 }, RIBS = { ...SHELL, groove: [9, 3] };
const way = along([[44, 218, 0, 15], [96, 220, 0, 26], [148, 196, 0, 40], [172, 146, 0, 54], [152, 88, 0, 62]], 1);
const part = (from, to) => [0, 0.5, 1].map((t) => way[Math.round((from + (to - from) * t) * (way.length - 1))]);
const whorls = [0, 0.2, 0.4, 0.6, 0.8, 1];
export const layers = { body: turned([
  // the spines on its back
  ...[[112, 236, 15, 128, 254], [170, 214, 18, 198, 242], [212, 160, 20, 250, 178], [212, 96, 20, 252, 92]].map(([x, y, r, a, b]) => tooth(x, y, -8, r, a, b, '#ffa0c0', '#fffdf0')),
  ...whorls.slice(1).map((to, i) => {
    const [a, b, c] = part(whorls[i], to);
    return tube([[a[0], a[1], i * 3, a[3] * 0.94], [b[0], b[1], i * 3 + 2, b[3] * 1.1], [c[0], c[1], i * 3, c[3] * 0.94]], i % 2 ? '#f878a8' : '#fff3cf', i % 2 ? '#ffa0c0' : '#fffdf0', RIBS);
  }),
  { area: oval(122, 76, 104, 66, -0.42), z: 62, round: 18, colour: '#fff3cf', tip: '#fffdf0', ...SHELL },
  { area: oval(120, 74, 78, 44, -0.42), z: 72, round: 12, colour: '#ff5a8a', glow: 0.3 },
  { area: oval(128, 81, 48, 24, -0.42), z: 76, round: 10, colour: '#8a1450', gloss: 0.2 },
  tube([[64, 220, 8, 21], [26, 208, 8, 20]], '#ffb000', '#ffcc14', METAL),
], 128, 128, 0, 0.96) };
