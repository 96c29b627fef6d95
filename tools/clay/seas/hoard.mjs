// A hoard: an open chest on a hill of gold.
import { block, dice } from '../shapes/landscapes.mjs';
import { egg, mix, ring, tube } from '../shapes.mjs';

export const size = [440, 320];
export const foot = [220, 290];
export const quality = 66;
const next = dice(12);
const GOLD = '#e8a838';
const LIGHT = '#ffe48a';
const DEEP = '#a8642c';
const WOOD = '#84503c';
const DARK = '#4a2c34';
/** How high the hill is at that place. */
const crest = (x) => 300 - 108 * Math.max(0, 1 - Math.abs((x - 220) / 200) ** 1.8);
const coins = Array.from({ length: 150 }, () => {
  const x = 34 + next() * 372;
  const y = crest(x) + 2 + next() ** 1.2 * (300 - crest(x));
  return [x, y, 10 + next() * 5, (next() - 0.5) * 1.4];
}).sort((a, b) => a[1] - b[1]);
const chest = [
  // the lid leans back
  { area: [[132, 116], [142, 62], [176, 40], [264, 40], [298, 62], [308, 116]], z: -10, round: 14, colour: WOOD, tip: mix(WOOD, DARK, 0.4) },
  { area: [[150, 112], [158, 72], [182, 56], [258, 56], [282, 72], [290, 112]], paint: true, colour: DARK, gloss: 0 },
  ...[162, 278].map((x) => tube([[x + (220 - x) * 0.24, 38, 2, 6], [x, 64, 8, 7], [x - (220 - x) * 0.14, 116, 8, 7]], GOLD, LIGHT)),
  { way: egg(220, 118, 0, 84, 30), colour: GOLD, tip: LIGHT, glow: 0.25 },
  ...Array.from({ length: 34 }, () => ({ way: egg(146 + next() * 148, 96 + next() * 26, 20 + next() * 10, 12, 8, next() * 3), colour: mix(GOLD, LIGHT, next()), tip: LIGHT, glow: 0.15 })),
  block(128, 122, 312, 212, 24, WOOD, { round: 9 }),
  ...[140, 162, 184].map((y) => tube([[130, y, 32, 10], [310, y, 32, 10]], mix(WOOD, DARK, next() * 0.4), WOOD, { flat: 0.4, groove: [3, 1] })),
  ...[150, 290].map((x) => tube([[x, 120, 44, 8], [x, 212, 44, 8]], GOLD, LIGHT, { flat: 0.6 })),
  tube([[126, 122, 42, 8], [314, 122, 42, 8]], GOLD, LIGHT, { flat: 0.7 }),
  { way: egg(220, 142, 46, 16, 20), colour: LIGHT, flat: 0.6 },
  { way: [[220, 140, 0, 4], [220, 149, 0, 2.4]], paint: true, colour: DARK },
];
const gems = [[96, 262, '#ff6a7c'], [338, 246, '#62d0ff'], [182, 254, '#8af08a'], [372, 280, '#d88aff'], [266, 270, '#ff6a7c']];
export const lumps = [
  { halo: [220, 120, 150], colour: '#ffd870', strength: 0.55 },
  ...chest,
  { area: [[14, 318], [50, 268], [104, 226], [160, 204], [220, 196], [280, 204], [336, 226], [390, 268], [426, 318]], z: 30, round: 40, colour: DEEP, tip: GOLD },
  ...coins.map(([x, y, r, turn]) => ({ way: egg(x, y, 62 + (y - 200) * 0.2, r, r * 0.7, turn), colour: mix(GOLD, LIGHT, next()), tip: mix(GOLD, LIGHT, next()), flat: 0.35, glow: 0.12 })),
  ...gems.map(([x, y, colour]) => ({ way: [[x, y, 84, 12]], colour, tip: '#ffffff', facets: 4, glow: 0.35 })),
  { way: ring(120, 236, 84, 15, 4.5, 0.5, 0.3), colour: LIGHT, glow: 0.2 },
  // a crown that slid down
  { area: [[300, 236], [296, 206], [310, 220], [320, 200], [331, 219], [344, 204], [342, 236]], sharp: true, z: 88, round: 5, colour: LIGHT, tip: GOLD, glow: 0.15 },
];
export const scale = 0.9;
