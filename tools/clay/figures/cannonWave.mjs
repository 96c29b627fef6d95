// The Blue Wave Cannon: a spout of twisted water between two breakers, which curl outwards and burst at a shot.
import { around, ball, band, disc, frames, GOLD, gold, lathe, mouth, size, tube, X, Y } from '../shapes/cannons.mjs';
import { fine, flame, mirror } from '../shapes.mjs';

export { frames, size };

const DEEP = '#0a4cc4';
const SEA = '#1590f0';
const SKY = '#5cdcff';
const FOAM = '#f2fdff';

const base = [
  ...around(15, 74, (x, y, _a, i) => ball(x, y, -4, 17 + (i % 3) * 2.5, FOAM, { gloss: 0.8, glow: 0.1 })),
  disc(74, 2, SEA, { tip: SKY, gloss: 1.6 }),
  ...around(7, 62, (x, y) => ball(x, y, 10, 6, FOAM, { gloss: 2 }), 0.2),
];

/** A breaker that rises to the left, rolls over, and foams. */
const way = fine([[150, 322, -14, 48], [124, 268, -10, 44], [118, 200, -8, 37], ...Array.from({ length: 12 }, (_, i) => {
  const [t, a] = [i / 12, (i / 12) * Math.PI * 2];
  return [65 + Math.cos(a) * (52 - 39 * t), 130 - Math.sin(a) * (52 - 39 * t), -6 + 18 * t, 31 - 27 * t ** 0.8];
})], 44);
const across = (by, thin, up) =>
  way.map(([x, y, z, r], i) => {
    const [a, b] = [way[Math.max(0, i - 1)], way[Math.min(way.length - 1, i + 1)]];
    const far = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
    return [x + ((b[1] - a[1]) / far) * r * by, y - ((b[0] - a[0]) / far) * r * by, z + r * up, r * thin];
  });
const left = [
  tube(way, DEEP, SEA, { gloss: 1.5 }),
  tube(across(0.3, 0.62, 0.45), SEA, SKY, { gloss: 1.5, blend: 2 }),
  ...[[12, 70, 6], [28, 50, 4], [60, 186, 6], [44, 200, 4]].map(([x, y, r]) => ball(x, y, 0, r, FOAM, { gloss: 1.6 })),
  // streaks of the current
  ...[[0.66, 0.09, FOAM], [0.42, 0.08, SKY], [0.12, 0.1, DEEP], [-0.2, 0.07, SKY], [-0.46, 0.09, DEEP]].map(([by, thin, colour]) => ({ way: across(by, thin, 0).slice(3, 43), colour, paint: true, soft: 1.2, gloss: 1.4, glow: 0.1 })),
  // foam on its back
  ...way.flatMap(([_x, _y, z, _r], i) => {
    if (i < 15 || i > 36) return [];
    const [bx, by] = across(-0.86, 1, 0)[i];
    return [ball(bx, by, z + 6, 6 + (i % 3) * 2.4 + (i > 19 && i < 30 ? 2 : 0), FOAM, { gloss: 0.8, glow: 0.1, blend: 2 })];
  }),
];

/** A strand of water around the barrel. */
const strand = (y, r, colour, tip) => tube([-1.45, -0.8, 0, 0.8, 1.45].map((a) => [X + Math.sin(a) * r, y - a * 19, Math.cos(a) * r, 15]), colour, tip, { gloss: 1.7, blend: 1.5 });
const thick = (y) => (y > 330 ? 44 - (y - 330) * 0.5 : 28 + (y - 60) * 0.06);
const barrel = [
  ...Array.from({ length: 11 }, (_, i) => 303 - i * 23).map((y, i) => strand(y, thick(y), [DEEP, SEA, '#3cc4ff'][i % 3], [SEA, '#2cb4ff', '#a4f0ff'][i % 3])),
  band(228, 58, 18),
  ...[-0.9, 0, 0.9].map((a) => ball(X + Math.sin(a) * 56, 228, Math.cos(a) * 56, a ? 5 : 8, SKY, { gloss: 2, glow: 0.3 })),
  band(68, 50, 18),
    ...Array.from({ length: 14 }, (_, i) => (i / 14) * Math.PI * 2).map((a, i) => ball(X + Math.cos(a) * 50, 34 + Math.sin(a) * 19, 52 + Math.sin(a) * 4, 10 + (i % 2) * 3, FOAM, { gloss: 0.9, glow: 0.1 })),
  ...mouth(32, 43, 8, gold, '#5cf0ff', { dark: '#063a90', high: 1.4 }),
  lathe([[394, 6], [391, 22], [382, 39], [364, 54], [342, 62], [316, 63], [298, 61]], gold),
  band(300, 65, 16),
  // a great pearl in the breech
  ball(X, 344, 58, 36, GOLD.main, { ...gold, flat: 0.4 }),
  ball(X, 344, 62, 28, '#2ab4ff', { gloss: 2, glow: 0.2 }),
  ball(X + 7, 353, 0, 15, '#b8f8ff', { paint: true, soft: 16, gloss: 2 }),
];
const shot = [
  { halo: [60, 60, 58], colour: '#4cd8ff', strength: 0.9 },
  ...[[44, 1.8, 62, -0.5], [76, 1.34, 62, 0.5], [60, 1.57, 100, 0.2]].map(([x, a, long, bend], i) => ({ way: flame(x, 66, a, long, bend, i === 2 ? 19 : 14, i === 2 ? 0 : -10), colour: '#3cc4ff', tip: '#0a6cf0', glow: 0.6, gloss: 1.6 })),
  ball(60, 56, 10, 30, '#a8f0ff', { gloss: 2, glow: 0.35 }),
  ball(60, 60, 0, 17, '#ffffff', { paint: true, soft: 12, glow: 1 }),
  ...[[28, 98, 6], [94, 112, 5], [38, 134, 4]].map(([x, y, r]) => ball(x, y, 0, r, '#d8fbff', { gloss: 2, glow: 0.3 })),
];
export const layers = { base, left, right: mirror(left, X), barrel, shot };
export const joints = { base: [X, Y], left: [X - 40, Y + 10, 'barrel'], right: [X + 40, Y + 10, 'barrel'], barrel: [X, Y], shot: [60, 56] };
export const poses = { idle: { left: [0, 0, -2.5, 1.02], right: [0, 0, 2.5, 1.02] }, fire: { barrel: [0, 24, 0, 0.97], left: [0, 0, -13, 1.1], right: [0, 0, 13, 1.1] } };
