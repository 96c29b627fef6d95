// The electric eel: a crest of lightning.

import { serpent } from '../shapes/serpent.mjs';
import { eye, flame, WHITE } from '../shapes.mjs';

export { frames, hidden, size } from '../shapes/serpent.mjs';

export const palettes = {
  volt: { skin: '#4a2cc8', scale: ['#2c1488', '#6a3ce8'], dark: '#1c0c5c', belly: '#8cf4ff', horn: ['#ffe03a', '#fffcc0'], mane: [['#7a28d8', '#e058ff'], ['#20a8f0', '#a0fcff'], ['#ffd81c', '#fffcb0']], eye: '#ffe01c' },
};
function crest({ mane: [back, middle, front], skin }) {
  const spike = (angle, long, r, z, colour, tip) => ({ way: flame(176 + Math.cos(angle) * 30, 146 + Math.sin(angle) * 36, angle * 0.8, long, angle < 0 ? 0.35 : -0.35, r, z), colour, tip, flat: 0.7 });
  return [
    ...[-1.7, 1.5, -1.25, 1.1, -0.8, 0.7, -0.35].map((a, i) => spike(a, 128 - Math.abs(a) * 18, 17, -48 + i, ...back)),
    ...[-1.45, 1.3, -1, 0.9, -0.55, 0.5, 0].map((a, i) => spike(a, 88 - Math.abs(a) * 12, 13, -26 + i, ...middle)),
    ...[-0.9, 0.9].map((a, i) => spike(a, 66, 9, -8 + i, ...front)),
    { way: [[180, 150, -10, 46]], colour: skin },
  ];
}
function jaw({ skin, belly }) {
  return [
    { way: [[176, 168, -16, 30], [120, 186, -14, 24], [66, 190, -12, 17]], colour: '#5c1060' },
    { way: [[150, 178, 0, 16], [104, 186, 4, 14], [72, 186, 6, 9]], colour: '#ff6ab0', tip: '#ff9ad0', blend: 3 },
    { way: [[180, 174, -8, 32], [130, 204, -2, 23], [80, 212, 0, 19], [44, 198, 0, 15]], colour: skin },
    { way: [[176, 198, 8, 13], [130, 216, 12, 12], [80, 222, 12, 11], [40, 204, 10, 9]], colour: belly, blend: 8 },
    ...[44, 62, 80, 98, 116, 132].map((x, i) => ({ way: [[x, 198 - i * 2 + (i ? 4 : 0), 14, 6], [x - 2, 178 - i * 2, 14, 0.8]], colour: WHITE })),
  ];
}
function skull({ skin, belly, dark, eye: iris, horn: [gold, light] }) {
  return [
    { way: [[182, 140, -4, 50], [150, 128, 0, 50]], colour: skin },
    { way: [[140, 130, 2, 46], [100, 140, 8, 36], [64, 144, 12, 30], [44, 144, 12, 26]], colour: skin, blend: 20 },
    { way: [[166, 162, 14, 28]], colour: skin, blend: 16 },
    ...[52, 70, 88, 106, 124].map((x, i) => ({ way: [[x, 168 - i * 2, 22, 6.5], [x + 1, 186 - i * 2, 22, 0.8]], colour: WHITE })),
    { way: [[20, 152, 14, 6], [44, 166, 26, 8], [90, 166, 30, 8], [134, 156, 34, 8], [166, 128, 36, 3]], colour: belly, blend: 6 },
    // lightning on the cheek
    { way: [[168, 96, 40, 6], [192, 124, 40, 7], [176, 130, 42, 6], [204, 168, 36, 1.5]], colour: gold, tip: light, paint: true, gloss: 1.5 },
    { way: [[118, 106, 22, 31]], colour: dark, blend: 6, flat: 0.7 },
    ...eye(115, 108, 28, 27, { iris, look: [-0.33, 0.11], size: 0.63 }),
    { way: [[76, 96, 44, 5], [100, 84, 50, 11], [130, 78, 52, 12], [164, 66, 42, 9], [190, 46, 34, 1.5]], colour: gold, tip: light, blend: 3 },
    { way: [[34, 130, 40, 4.5]], colour: dark, paint: true, gloss: 0 },
  ];
}
/** Smooth, with a bolt along its flank and lights above it. */
function skin({ skin, belly, horn: [gold, light] }) {
  const lumps = [
    { way: [[-80, 128, -200, 190], [336, 128, -200, 190]], colour: skin },
    { way: [[-80, 222, -38, 58], [336, 222, -38, 58]], colour: belly, blend: 12 },
  ];
  for (let i = -2; i < 9; i++) {
    const [from, to] = i % 2 ? [132, 82] : [82, 132];
    const x = (i * 256) / 6;
    lumps.push({ way: [[x, from, -6, 9], [x + 256 / 6, to, -6, 9]], colour: gold, tip: light, blend: 2, gloss: 1.5 });
  }
  for (let i = -1; i < 5; i++) lumps.push({ way: [[i * 85.33 + 42, 46, -8, 11]], colour: belly, blend: 2, gloss: 1.6 });
  return lumps;
}
export const layers = (c) => serpent(c, { mane: crest(c), jaw: jaw(c), skull: skull(c) }, { skin: skin(c) });
