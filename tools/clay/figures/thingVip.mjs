// The shields of VIP levels: plain iron for who has none yet, then three metals, and within each a level wins wings first, then a crown. The number is written on them.
import { ball, tube } from '../shapes.mjs';

const METALS = [
  { rim: ['#b06030', '#f0a870'], field: ['#8a3418', '#d87848'] },
  { rim: ['#9cb0cc', '#ffffff'], field: ['#1450ac', '#4ca4f8'] },
  { rim: ['#ffb000', '#ffe24e'], field: ['#a80c2c', '#f03c4c'] },
];
const IRON = { rim: ['#77828f', '#c2cad4'], field: ['#3c4a5c', '#7c8fa6'] };
export const palettes = {
  ...Object.fromEntries(Array.from({ length: 9 }, (_, i) => [i + 1, { ...METALS[Math.floor(i / 3)], step: i % 3 }])),
  none: { ...IRON, step: 0 },
};

const shape = (by) => [[128, 44], [128, 44], [164, 60], [204, 64], [204, 64], [202, 134], [174, 186], [128, 218], [128, 218], [82, 186], [54, 134], [52, 64], [52, 64], [92, 60]].map(([x, y]) => [128 + (x - 128) * by, 130 + (y - 130) * by]);
const feather = (side, i, [main, light]) => {
  const way = [[60, 40 + i * 26, 17], [92, 20 + i * 25, 17], [122 - i * 7, -6 + i * 26, 4]];
  return tube(way.map(([x, y, r]) => [128 + side * x, y + 46, -30 + i * 6, r]), main, light, { gloss: 1.7, flat: 0.7 });
};
export const layers = ({ rim: [main, light], field: [dark, bright], step }) => ({ body: [
  ...(step ? [0, 1, 2].slice(2 - step).flatMap((i) => [-1, 1].map((side) => feather(side, i, [main, light]))) : []),
  { area: shape(1), z: 0, round: 15, colour: light, tip: main, gloss: 1.7, metal: 0.6, glow: 0.1 },
  { area: shape(0.8), z: 4, round: 18, colour: bright, tip: dark, gloss: 1.5, glow: 0.15 },
  ...(step === 2
    ? [{ area: [[82, 12], [82, 12], [108, 34], [128, 2], [128, 2], [148, 34], [174, 12], [174, 12], [166, 62], [166, 62], [128, 68], [90, 62], [90, 62]], z: 26, round: 12, colour: '#ffe24e', tip: '#ffb000', gloss: 1.7 }, ...[[82, 12], [128, 4], [174, 12]].map(([x, y]) => ball(x, y, 30, 10, '#ffe24e', { gloss: 1.7 })), ball(128, 48, 36, 8, '#e8202c', { gloss: 2 })]
    : []),
] });
