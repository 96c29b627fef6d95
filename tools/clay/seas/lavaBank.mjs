// Ground of the fire sea: basalt columns like organ pipes on black rock, and lava between.

import { basalt, dice, rock } from '../shapes/landscapes.mjs';
import { line, mix } from '../shapes.mjs';

export const size = [560, 230];
export const mist = ['#6a2440', '#2a0c2c', 0.22, 0.5];
const next = dice(5);
const DARK = '#4a2838';
const ROCK = '#64384a';
const LIGHT = '#8c5458';
const columns = [];
for (let row = 0; row < 4; row++) {
  for (let i = 0; i < 17; i++) {
    const x = 74 + i * 20 + (row % 2) * 10 + next() * 5;
    const tall = 150 * Math.exp(-(((x - 200) / 96) ** 2)) - row * 26 + (next() - 0.5) * 34;
    if (tall > 14) columns.push(basalt(x, 214 - tall, 240, row * 13, 11.5, mix(DARK, ROCK, next()), mix(ROCK, LIGHT, 0.4 + next() * 0.6)));
  }
}
export const lumps = [
  ...columns.flat(),
  ...rock(90, 226, 44, 74, 30, ROCK, 3, LIGHT),
  ...rock(350, 216, 34, 92, 40, ROCK, 8, LIGHT),
  ...rock(470, 228, 40, 80, 26, DARK, 12, ROCK),
  ...rock(230, 234, 56, 70, 26, DARK, 21, ROCK),
  ...[[[288, 176, 3], [300, 192, 5], [292, 206, 5], [306, 220, 7], [300, 236, 9]], [[402, 182, 2], [410, 198, 4], [402, 212, 5], [416, 236, 7]], [[150, 204, 2], [160, 216, 4], [154, 236, 6]]].flatMap((way) => [
    line(way.map(([x, y, w]) => [x, y, w * 1.9]), '#a03430', 1, { glow: 0.6, soft: 5 }), line(way, '#ff8438', 1, { glow: 1, soft: 2 }), line(way.map(([x, y, w]) => [x, y, w * 0.4]), '#ffcc78', 1, { glow: 1, soft: 1 }),
  ]),
];
