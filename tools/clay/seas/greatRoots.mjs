// A tree of the mangroves: its trunk comes down through the surface and stands on stilts.

import { dice, leaf, moss } from '../shapes/landscapes.mjs';
import { mix, tube } from '../shapes.mjs';

export const size = [440, 640];
export const quality = 54;
export const mist = ['#4aa88c', '#0a3c40', 0.32, 0.66];
const next = dice(19);
const BARK = '#5c6a4c';
const LIGHT = '#8c9468';
const DARK = '#3c5044';
const bark = (way, n = 5) => tube(way, mix(BARK, LIGHT, next() * 0.5), DARK, { groove: [n, 4], gloss: 0.15, blend: 6 });
const lumps = [bark([[196, -40, 0, 84], [206, 80, 0, 66], [212, 190, 0, 58], [214, 300, 0, 44], [214, 360, 0, 16]], 9)];
for (const [y, x1, rise, r, z] of [[170, 20, 110, 17, -14], [190, 420, 120, 18, -14], [230, 72, 80, 20, 2], [240, 366, 90, 20, 0], [280, 128, 60, 20, 16], [290, 306, 56, 21, 16], [320, 192, 20, 18, 26], [316, 250, 24, 17, 24]]) {
  const s = Math.sign(x1 - 212);
  lumps.push(bark([[212 + s * 18, y, z + 30, r * 1.15], [212 + (x1 - 212) * 0.5, y + rise * 0.32, z + 20, r], [212 + (x1 - 212) * 0.86, y + rise + 70, z + 10, r * 0.86], [x1, 520, z + 6, r * 0.8], [x1 + s * 8, 670, z + 6, r]]));
  const at = 212 + (x1 - 212) * 0.7;
  if (next() > 0.4) lumps.push(tube([[at, y + rise * 0.7, z + 16, r * 0.55], [at + s * 14, 470, z + 4, r * 0.4], [at + s * 8, 660, z, r * 0.5]], BARK, DARK, { gloss: 0.15, groove: [3, 2] }));
}
lumps.push(
  ...moss([[118, 8, 58], [150, 120, 58], [170, 190, 60]], 11, 3, ['#2f7444', '#74ac54']),
  ...moss([[60, 250, 22], [110, 210, 36], [168, 194, 46]], 8, 9, ['#2f7444', '#74ac54']),
  ...moss([[280, 246, 40], [340, 290, 30], [372, 340, 20]], 8, 14, ['#2f7444', '#74ac54']),
);
for (const [x, y, n] of [[262, 120, 5], [150, 60, 4], [128, 300, 4]]) for (let i = 0; i < n; i++) lumps.push(...leaf(x, y, 70 + i * 2, -0.9 + i * 0.75, 46 + next() * 16, 12, '#2f7444', '#7cb45c', { bend: 0.5 }));

export { lumps };
