// The ribs of a whale that came down here long ago.

import { along, egg, mix, tube } from '../shapes.mjs';

export const size = [440, 260];
export const quality = 62;
export const mist = ['#5aa4d8', '#24589e', 0.36, 0.66];
const BONE = '#dcdccc';
const DARK = '#9aa8b0';
const lumps = [];
for (let i = 0; i < 9; i++) {
  const x = 62 + i * 40;
  const tall = 56 + 150 * Math.sin(0.5 + (i / 8) * 2.3);
  const rib = (dx, z, r, colour, tip) => tube([[x + dx, 252, z, r], [x + dx - 26, 252 - tall * 0.4, z + 6, r * 0.92], [x + dx - 14, 252 - tall * 0.78, z + 4, r * 0.75], [x + dx + 26, 252 - tall, z, r * 0.4]], colour, tip, { gloss: 0.4 });
  lumps.push(rib(22, -30, 8, mix(DARK, '#6a9cc0', 0.4), DARK), rib(0, 6, 10, BONE, '#f2efe0'));
}
const spine = [[20, 244, 10, 10], [100, 236, 14, 15], [240, 236, 14, 17], [380, 244, 12, 12], [432, 250, 8, 7]];
let left = 0;
along(spine).forEach(([x, y, z, r], i, all) => {
  left -= i ? x - all[i - 1][0] : 0;
  if (left > 0) return;
  left = r * 1.5;
  lumps.push({ way: egg(x, y, z, r * 0.62, r), colour: BONE, gloss: 0.4 }, tube([[x, y - r * 0.5, z, r * 0.4], [x + 5, y - r * 1.7, z, r * 0.22]], BONE, '#f2efe0', { gloss: 0.4 }));
});
lumps.push(...[[60, 262, 80, 18], [200, 266, 110, 20], [350, 264, 96, 18]].map(([x, y, w, h]) => ({ way: egg(x, y, 30, w, h), colour: '#e4f4fc', flat: 0.5, blend: 5, gloss: 0.2 })));

export { lumps };
