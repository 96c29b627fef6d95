// A mountain with fire in it: ribs of old lava, and streams that still glow.

import { dice } from '../shapes/landscapes.mjs';
import { egg, line, mix, tube } from '../shapes.mjs';

export const size = [480, 400];
export const mist = ['#a83c48', '#45143a', 0.3, 0.62];
const X = 240;
const profile = [[0, 44], [0.08, 50], [0.3, 78], [0.6, 130], [1, 236]];
const half = (part) => { const i = Math.max(1, profile.findIndex(([p]) => p >= part)); const [[a, r], [b, s]] = [profile[i - 1], profile[i]]; return r + ((s - r) * (part - a)) / (b - a); };
const TOP = 128;
const FOOT = 412;
/** A way down the slope: u is the part of the half width. */
const down = (u, from, to, r, wave, seed, z = 0) => {
  const next = dice(seed);
  return Array.from({ length: 7 }, (_, i) => {
    const part = from + ((to - from) * i) / 6;
    const at = u + (next() - 0.5) * wave;
    return [X + at * half(part), TOP + (FOOT - TOP) * part, z + 0.3 * half(part) * Math.sqrt(Math.max(0, 1 - at * at)), r * (0.7 + 0.6 * next()) * (0.6 + part)];
  });
};
const next = dice(11);
const stream = (u, to, r, seed) => {
  const way = down(u, 0.02, to, r, 0.1, seed);
  const at = (by) => way.map(([x, y, , w], i) => [x, y, w * by * (i === 6 ? 0.35 : 1)]);
  return [line(at(1.9), '#b0382e', 1, { glow: 0.5, soft: 5 }), line(at(1), '#ff8a3a', 1, { glow: 1, soft: 2 }), line(at(0.42), '#ffd078', 1, { glow: 1, soft: 1 })];
};
export const lumps = [
  { halo: [X, TOP, 126], colour: '#ff9a50', strength: 0.7 },
  { spun: { from: [X, TOP, 0], to: [X, FOOT, 0], wide: profile }, flat: 0.3, colour: '#6a3440', tip: '#54283c', gloss: 0.2 },
  ...Array.from({ length: 20 }, (_, i) => tube(down(-0.95 + i * 0.1, 0.02 + next() * 0.3, 1.02, 8, 0.12, i + 3, -3), mix('#7a4048', '#5a2c40', next()), '#5a2c40', { blend: 7, gloss: 0.2 })),
  tube(Array.from({ length: 11 }, (_, i) => [X - 46 + i * 9.2, TOP + 1 + 7 * Math.sin((i / 10) * Math.PI) + next() * 3, 12 + 6 * Math.sin((i / 10) * Math.PI), 5.5 + next() * 3.5]), '#82464a', '#82464a', { blend: 8, gloss: 0.2 }),
  { way: egg(X, TOP - 3, 12, 40, 6), colour: '#ffc86a', glow: 1, flat: 0.3 },
  ...stream(-0.55, 0.62, 5, 4),
  ...stream(0.08, 0.85, 6, 9),
  ...stream(0.6, 0.5, 4.5, 23),
];
