// The dragon king, in jade; of the two-headed dragon in dusk, one head is of fire, one of ice.

import { serpent, startled } from '../shapes/serpent.mjs';
import { eye, flame, WHITE } from '../shapes.mjs';

export { frames, hidden, size } from '../shapes/serpent.mjs';

export const palettes = {
  jade: { skin: '#0e9f80', scale: ['#04544f', '#12a27c'], dark: '#0a4a44', belly: '#ffd46a', horn: ['#f29a1c', '#fff0b0'], mane: [['#a3122c', '#e8321e'], ['#e8321e', '#ffb52a'], ['#ff7a1c', '#ffe27a']], eye: '#ff9a10' },
  fire: { skin: '#dc2f1c', scale: ['#7c0c1c', '#ea4a22'], dark: '#5a0818', belly: '#ffc94e', horn: ['#6a1830', '#ffb84a'], mane: [['#c2200c', '#ff6a10'], ['#ff7a10', '#ffd028'], ['#ffb31c', '#fff6a0']], eye: '#ffc21a' },
  ice: { skin: '#2478dc', scale: ['#123c96', '#3a9cf0'], dark: '#0c2a66', belly: '#d8f4ff', horn: ['#5cc4f4', '#ffffff'], mane: [['#2a3cb4', '#3a8cf4'], ['#38a4f4', '#c4f4ff'], ['#7ad8ff', '#ffffff']], eye: '#38e0ff' },
  dusk: { skin: '#7428b8', scale: ['#38106c', '#8e3cd0'], dark: '#2a0a50', belly: '#ffd46a', horn: ['#f29a1c', '#fff0b0'], mane: [['#3a3cc0', '#58b4ff'], ['#c2200c', '#ff9a20'], ['#ffb31c', '#fff6a0']], eye: '#ffc21a' },
};
function mane({ mane: [back, middle, front], skin }) {
  const tuft = (angle, from, long, r, z, colour, tip) => ({ way: flame(172 + Math.cos(angle) * from, 152 + Math.sin(angle) * from, angle * 0.72, long, angle < 0 ? 0.55 : -0.55, r, z), colour, tip });
  return [
    ...[-1.5, 1.5, -1.15, 1.15, -0.8, 0.8, -0.46, 0.46, -0.15, 0.15].map((a, i) => tuft(a, 34, 138 - Math.abs(a) * 26, 19, -52 + i, ...back)),
    ...[-1.3, 1.32, -0.95, 0.98, -0.62, 0.64, -0.3, 0.32, 0].map((a, i) => tuft(a, 32, 106 - Math.abs(a) * 18, 17, -32 + i, ...middle)),
    ...[-1.1, 1.15, -0.74, 0.78, -0.38, 0.42, 0.02].map((a, i) => tuft(a, 30, 74 - Math.abs(a) * 12, 14, -16 + i, ...front)),
    { way: [[176, 152, -10, 44]], colour: skin },
  ];
}
function jaw({ skin, belly, mane: [, [mane, maneTip], [light, lightTip]] }) {
  return [
    { way: flame(104, 212, 1.0, 72, 0.7, 12, -16), colour: mane, tip: maneTip },
    { way: flame(76, 210, 1.3, 84, 0.8, 13, -8), colour: light, tip: lightTip },
    { way: [[176, 168, -16, 30], [120, 186, -14, 24], [70, 194, -12, 16]], colour: '#8c1034' },
    { way: [[150, 176, 0, 16], [104, 184, 4, 14], [66, 184, 6, 9]], colour: '#ff6a8c', tip: '#ff9ab0', blend: 3 },
    { way: [[180, 172, -8, 30], [130, 202, -2, 21], [84, 210, 0, 17], [48, 198, 0, 14]], colour: skin },
    { way: [[176, 196, 8, 12], [130, 214, 12, 11], [84, 220, 12, 10], [42, 204, 10, 8]], colour: belly, blend: 7 },
    { way: [[46, 196, 14, 8], [42, 168, 14, 0.8]], colour: WHITE },
    ...[66, 84, 102, 120].map((x, i) => ({ way: [[x, 200 - i * 2, 14, 6], [x - 2, 182 - i * 2, 14, 0.8]], colour: WHITE })),
  ];
}
function skull({ skin, belly, dark, horn: [horn, hornTip], mane: [, [mane, maneTip], [light, lightTip]], eye: iris }) {
  return [
    // the far horn
    { way: [[128, 84, -34, 11], [138, 52, -36, 10], [170, 34, -38, 7], [186, 4, -40, 1.5]], colour: horn, tip: hornTip },
    // skull and muzzle
    { way: [[178, 142, -4, 48], [150, 126, 0, 48]], colour: skin },
    { way: [[140, 130, 2, 42], [104, 138, 8, 32], [68, 138, 12, 27], [50, 136, 12, 25]], colour: skin, blend: 18 },
    // nose
    { way: [[36, 122, 20, 17], [54, 110, 24, 16]], colour: skin, blend: 9 },
    { way: [[62, 108, 26, 8], [80, 110, 28, 8], [98, 104, 28, 7]], colour: skin, blend: 9 },
    // cheek
    { way: [[166, 162, 14, 28]], colour: skin, blend: 16 },
    // fangs, and the lip over them
    ...[72, 90, 108, 125].map((x, i) => ({ way: [[x, 166 - i * 2, 22, 6.5], [x + 1, 182 - i * 2, 22, 0.8]], colour: WHITE })),
    { way: [[44, 158, 24, 9], [47, 194, 24, 0.8]], colour: WHITE },
    { way: [[20, 140, 16, 7], [44, 160, 26, 10], [90, 162, 30, 10], [132, 154, 34, 9.5], [160, 130, 36, 3]], colour: belly, blend: 5 },
    // cheek fins
    { way: flame(170, 120, -0.34, 76, -0.3, 11, 34), colour: mane, tip: maneTip, flat: 0.75, blend: 3 },
    { way: flame(168, 170, 0.5, 76, 0.3, 11, 32), colour: mane, tip: maneTip, flat: 0.75, blend: 3 },
    { way: flame(172, 146, 0.06, 96, -0.25, 13, 40), colour: mane, tip: maneTip, flat: 0.75, blend: 3 },
    // eye
    { way: [[118, 108, 22, 28]], colour: dark, blend: 6, flat: 0.7 },
    ...eye(115, 110, 28, 24, { iris, look: [-0.33, 0.08], size: 0.67 }),
    // brows like flames
    { way: [[122, 84, 40, 10], [146, 62, 38, 10], [160, 34, 34, 1]], colour: mane, tip: maneTip },
    { way: [[136, 90, 42, 11], [164, 76, 40, 10], [190, 52, 34, 1]], colour: mane, tip: maneTip, blend: 3 },
    { way: [[80, 104, 44, 5], [98, 93, 50, 10], [126, 86, 52, 12], [156, 92, 46, 11], [184, 88, 38, 1]], colour: light, tip: lightTip, blend: 3 },
    // the near horn
    { way: [[176, 104, 16, 17], [192, 68, 20, 14], [230, 52, 18, 10], [262, 12, 14, 1.5]], colour: horn, tip: hornTip, blend: 6 },
    { way: [[210, 60, 24, 9], [212, 36, 24, 7], [228, 12, 22, 1.2]], colour: horn, tip: hornTip, blend: 5 },
    // nostril
    { way: [[30, 120, 40, 5.5], [38, 113, 40, 4.5]], colour: dark, paint: true, gloss: 0 },
  ];
}
export const layers = (c) => serpent(c, { mane: mane(c), jaw: jaw(c), skull: skull(c), startled: startled(c, 112, 104, c.mane[2]) });
