// The dragon king, in jade; of the two-headed dragon in dusk, one head is of fire, one of ice.

import { serpent, startled } from '../shapes/serpent.mjs';
import { eye, flame, mirror, turned, WHITE } from '../shapes.mjs';

export { frames, hidden, size } from '../shapes/serpent.mjs';

export const palettes = {
  jade: { skin: '#0e9f80', scale: ['#04544f', '#12a27c'], dark: '#0a4a44', belly: '#ffd46a', horn: ['#f29a1c', '#fff0b0'], mane: [['#a3122c', '#e8321e'], ['#e8321e', '#ffb52a'], ['#ff7a1c', '#ffe27a']], eye: '#ff9a10' },
  fire: { laughs: true, skin: '#dc2f1c', scale: ['#7c0c1c', '#ea4a22'], dark: '#5a0818', belly: '#ffc94e', horn: ['#6a1830', '#ffb84a'], mane: [['#c2200c', '#ff6a10'], ['#ff7a10', '#ffd028'], ['#ffb31c', '#fff6a0']], eye: '#ffc21a' },
  ice: { laughs: true, skin: '#2478dc', scale: ['#123c96', '#3a9cf0'], dark: '#0c2a66', belly: '#d8f4ff', horn: ['#5cc4f4', '#ffffff'], mane: [['#2a3cb4', '#3a8cf4'], ['#38a4f4', '#c4f4ff'], ['#7ad8ff', '#ffffff']], eye: '#38e0ff' },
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
/** The lump of a jaw that would hang out of the picture when that drops. */
const LONG_BEARD = 1;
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
/** One that laughs above what it has paid: its mouth wide open, its eye shut in a bow. */
const glad = (c) => [
  ...turned(jaw(c).filter((_, i) => i !== LONG_BEARD), 168, 168, -24),
  ...skull(c),
  { way: [[117, 114, 40, 31], [141, 112, 36, 25]], colour: c.skin, flat: 0.6, blend: 3 },
  { way: [[88, 134, 52, 5], [98, 115, 60, 7], [117, 107, 64, 8], [136, 116, 60, 7], [146, 134, 52, 4]], colour: c.dark },
];
/** Where its neck is: it turns around that. */
const MIDDLE = 186;
/** The whole head as it looks at us, for the moment in which it looks round. */
function ahead({ skin, belly, dark, horn: [horn, hornTip], mane: [back, middle, front], eye: iris }) {
  const both = (...lumps) => [...lumps, ...mirror(lumps, MIDDLE)];
  const tuft = (angle, from, long, r, z, [colour, tip]) => ({ way: flame(MIDDLE + Math.cos(angle) * from, 142 + Math.sin(angle) * from, angle, long, 0.4, r, z), colour, tip });
  return [
    ...both(...[-1.45, -1.05, -0.65, -0.25, 0.15, 0.55, 0.95].map((a, i) => tuft(a, 36, 104, 19, -60 + i, back))),
    ...both(...[-1.25, -0.85, -0.45, -0.05, 0.35, 0.75].map((a, i) => tuft(a, 36, 82, 17, -40 + i, middle))),
    ...both(
      { way: [[208, 92, -6, 17], [228, 62, -4, 14], [262, 46, -6, 10], [282, 10, -10, 1.5]], colour: horn, tip: hornTip },
      { way: [[246, 54, 0, 9], [246, 32, 0, 7], [256, 10, 0, 1.2]], colour: horn, tip: hornTip, blend: 5 },
    ),
    ...both(...[-0.5, -0.1, 0.3].map((a, i) => tuft(a, 40, 58, 13, -18 + i, front))),
    // beard, jaw and the open mouth
    ...both({ way: flame(196, 214, 1.2, 56, 0.5, 12, -12), colour: front[0], tip: front[1] }),
    { way: [[146, 172, 0, 20], [160, 204, 4, 18], [186, 214, 8, 18], [212, 204, 4, 18], [226, 172, 0, 20]], colour: skin },
    { way: [[158, 212, 14, 8], [186, 224, 18, 10], [214, 212, 14, 8]], colour: belly, blend: 7 },
    { way: [[164, 176, 18, 22], [186, 184, 18, 22], [208, 176, 18, 22]], colour: '#8c1034', flat: 0.4 },
    { way: [[186, 190, 26, 14], [186, 200, 28, 13]], colour: '#ff6a8c', tip: '#ff9ab0', flat: 0.5 },
    ...both({ way: [[216, 204, 34, 7], [217, 182, 36, 0.8]], colour: WHITE }, { way: [[200, 211, 34, 5.5], [200, 196, 36, 0.8]], colour: WHITE }),
    // skull, cheeks and muzzle
    { way: [[186, 120, 0, 56]], colour: skin },
    ...both({ way: [[222, 146, 12, 27]], colour: skin, blend: 16 }),
    { way: [[166, 140, 34, 30], [206, 140, 34, 30]], colour: skin, blend: 18 },
    ...both({ way: [[216, 162, 40, 8.5], [217, 192, 42, 0.8]], colour: WHITE }, { way: [[197, 166, 44, 6], [197, 182, 46, 0.8]], colour: WHITE }),
    { way: [[130, 150, 30, 4], [148, 164, 40, 9.5], [170, 160, 52, 9.5], [186, 154, 56, 9], [202, 160, 52, 9.5], [224, 164, 40, 9.5], [242, 150, 30, 4]], colour: belly, blend: 4 },
    ...both({ way: [[204, 130, 56, 15]], colour: skin, blend: 8 }, { way: [[206, 131, 70, 5.5]], colour: dark, paint: true, gloss: 0 }),
    { way: [[186, 96, 52, 9], [186, 118, 60, 10]], colour: skin, blend: 10 },
    ...both({ way: [[218, 106, 34, 25]], colour: dark, blend: 6, flat: 0.7 }),
    ...eye(154, 108, 46, 21, { iris, look: [0.12, 0.1], size: 0.67 }),
    ...eye(218, 108, 46, 21, { iris, look: [-0.12, 0.1], size: 0.67 }),
    ...both({ way: [[194, 100, 70, 5], [208, 88, 72, 10], [230, 80, 66, 11], [250, 68, 56, 8], [268, 46, 44, 1]], colour: front[0], tip: front[1], blend: 3 }),
    // whiskers
    ...both({ way: [[214, 140, 66, 5], [250, 128, 60, 5], [280, 148, 50, 4.5], [286, 186, 40, 3.5], [272, 214, 40, 1]], colour: front[0], tip: front[1] }),
  ];
}
export const layers = (c) => serpent(c, { ...(c.laughs && { glad: glad(c) }), ahead: ahead(c), mane: mane(c), jaw: jaw(c), skull: skull(c), startled: startled(c, 112, 104, c.mane[2]) });
