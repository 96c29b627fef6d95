// The Starter Cannon: a keg with a brass trumpet for a mouth, on a coil of rope, its fuse always burning.
import { around, ball, band, disc, frames, GOLD, gold, lathe, mouth, ring, size, tube, X, Y } from '../shapes/cannons.mjs';
import { flame } from '../shapes.mjs';

export { frames, size };

const OAK = '#e07820';
const DARK = '#7a3008';
const ROPE = '#ffd078';
const KEG = [[372, 22], [364, 46], [330, 66], [270, 74], [205, 68], [168, 52]];
const wide = (y) => 74 - ((y - 266) / 100) ** 2 * 24;

const rope = (far, r, count, z, turn = 0) => around(count, far, (x, y, a) => tube([[x + Math.cos(a - 0.9) * r * 0.8, y + Math.sin(a - 0.9) * r * 0.8, z, r * 0.62], [x - Math.cos(a - 0.9) * r * 0.8, y - Math.sin(a - 0.9) * r * 0.8, z, r * 0.62]], ROPE, '#d89a4a', { gloss: 0.5 }), turn);
const base = [disc(86, -10, DARK), ...rope(77, 17, 30, 4), ...rope(52, 15, 22, 14, 0.1)];

const barrel = [
  lathe(KEG, { colour: OAK, tip: '#e88a34', gloss: 0.9 }),
  // staves
  ...[-1.12, -0.66, -0.22, 0.22, 0.66, 1.12].map((a) => ({ way: [364, 330, 268, 206, 166].map((y) => [X + Math.sin(a) * wide(y), y, 0, 2.2]), colour: DARK, dig: 3, gloss: 0.3 })),
  // a brass funnel
  lathe([[176, 42], [140, 35], [100, 37], [66, 52], [42, 74], [32, 80]], gold),
  band(166, 57, 22),
  band(326, 73, 20),
  band(212, 75, 18),
  ...[-0.8, 0, 0.8].flatMap((a) => [212, 326].map((y) => ball(X + Math.sin(a) * 70, y, Math.cos(a) * 72, 5, GOLD.pale, { gloss: 2 }))),
  band(116, 41, 14),
  ...mouth(36, 74, 12, gold, '#ffb020', { tall: 0.25, high: 1.16 }),
  // the plug, and a fuse out of it
  ball(X, 374, 34, 20, GOLD.main, { ...gold, flat: 0.8 }),
  tube([[X, 376, 54, 6], [X + 24, 390, 50, 6], [X + 48, 378, 46, 6], [X + 58, 358, 46, 5]], '#fff4dc', '#ff9a4a', { gloss: 0.5, glow: 0.3 }),
  // an anchor
  tube([[X, 246, 76, 6], [X, 292, 78, 7]], GOLD.main, GOLD.light, gold),
  tube([[X - 17, 256, 76, 5], [X + 17, 256, 76, 5]], GOLD.main, GOLD.light, gold),
  tube([[X - 31, 270, 68, 3], [X - 25, 286, 72, 6], [X, 298, 78, 7], [X + 25, 286, 72, 6], [X + 31, 270, 68, 3]], GOLD.main, GOLD.light, gold),
  { way: ring(X, 239, 78, 8, 4), ...gold },
];
/** The end of the fuse, where it burns. */
const SX = X + 59;
const SY = 352;
const spark = [
  { halo: [SX, SY - 4, 40], colour: '#ffb020', strength: 0.8 },
  ...[-2.5, -1.9, -1.3, -0.6, 0.2].map((a, i) => ({ way: flame(SX, SY, a, 26 - (i % 2) * 6, 0.3, 6.5, 0), colour: '#ff7a10', tip: '#ffd23a', glow: 0.8 })),
  ball(SX, SY - 2, 8, 8, '#fff6c0', { glow: 1 }),
];
const shot = [
  { halo: [60, 62, 58], colour: '#ffb820', strength: 0.9 },
  ...[[46, 1.75, 70], [74, 1.4, 70], [60, 1.57, 104]].map(([x, a, long], i) => ({ way: flame(x, 64, a, long, i === 2 ? 0.12 : i ? 0.4 : -0.4, i === 2 ? 20 : 16, i === 2 ? 0 : -10), colour: '#ffb018', tip: '#ff5a10', glow: 0.85 })),
  ball(60, 56, 10, 30, '#ffc41c', { gloss: 1.8, glow: 0.35 }),
  ball(52, 46, 0, 13, '#fffbe0', { paint: true, soft: 9, glow: 1 }),
];
export const layers = { base, barrel, spark, shot };
export const joints = { base: [X, Y], barrel: [X, Y], spark: [SX, SY, 'barrel'], shot: [60, 56] };
export const poses = { idle: { spark: [0, 0, 14, 0.75] }, fire: { barrel: [0, 26, 0, 0.97], spark: [0, 0, 30, 1.6] } };
