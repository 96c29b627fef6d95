// The snake king: a hood with eyes of its own, a crown, two fangs.

import { serpent, startled } from '../shapes/serpent.mjs';
import { turned, WHITE } from '../shapes.mjs';

export { frames, hidden, size } from '../shapes/serpent.mjs';

/** Himself, and the two skins that he wears over his own: each has darkened with age, and its gold with it. */
export const palettes = {
  emerald: { skin: '#1f9a4a', scale: ['#0a4a2c', '#35b45a'], dark: '#083c24', belly: '#ffdc70', horn: ['#f5a81c', '#fff0a0'], mane: [['#f5a81c', '#ffd84a'], ['#14683c', '#2aa458'], ['#ffcf3a', '#fff2a0']], eye: '#ffb01c' },
  jade: { skin: '#127a52', scale: ['#063c30', '#2a9a6c'], dark: '#063026', belly: '#e8c888', horn: ['#d88a3a', '#ffdca0'], mane: [['#d88a3a', '#f4b86a'], ['#0c5440', '#1c8660'], ['#e8a04a', '#ffdca0']], eye: '#ffb01c' },
  moss: { skin: '#579a20', scale: ['#24500c', '#6ea426'], dark: '#1c3c08', belly: '#f0d888', horn: ['#d87c10', '#ffd060'], mane: [['#c8601c', '#f08c3c'], ['#2c5c10', '#5c981c'], ['#e8941c', '#ffd878']], eye: '#ffb01c' },
};
function hood({ mane: [rim, inner, gold], belly, skin, dark }) {
  const oval = (x, y, wide, high, z, colour, tip, flat) => ({ way: [[x + 6, y - high + wide, z, wide * 0.86], [x, y, z + 4, wide], [x - 26, y + high - wide * 0.5, z, wide * 0.5]], colour, tip, flat });
  const plates = [0, 1, 2, 3, 4, 5].map((i) => {
    const half = [26, 34, 38, 36, 30, 22][i];
    const y = 74 + i * 32;
    return { way: [[214 - half, y + 8, 6, 12], [212, y + 14, 14, 15], [210 + half, y + 8, 6, 12]], colour: belly, tip: belly, flat: 0.6, blend: 2 };
  });
  return [
    oval(216, 142, 100, 138, -70, rim[0], rim[1], 0.3),
    oval(216, 142, 88, 126, -58, inner[0], inner[1], 0.36),
    ...plates,
    ...[-1, 1].flatMap((side) => [
      { way: [[214 + side * 62, 122, 20, 17]], colour: gold[0], tip: gold[1], flat: 0.5 },
      { way: [[214 + side * 62, 122, 26, 10]], colour: dark, flat: 0.5 },
      { way: [[214 + side * 62 - 3, 118, 26, 3.4]], colour: '#ffffff', paint: true },
    ]),
    { way: [[190, 160, -10, 44]], colour: skin },
  ];
}
function jaw({ skin, belly }) {
  return [
    { way: [[70, 190, 8, 5], [46, 204, 8, 5], [24, 196, 8, 4], [6, 206, 8, 1]], colour: '#e8204a', tip: '#ff5a7a' },
    { way: [[30, 197, 9, 4], [14, 190, 9, 3], [5, 180, 9, 1]], colour: '#ff5a7a', tip: '#ff5a7a' },
    { way: [[176, 168, -16, 30], [120, 184, -14, 22], [74, 190, -12, 14]], colour: '#8c1034' },
    { way: [[180, 174, -8, 30], [130, 200, -2, 20], [88, 206, 0, 15], [60, 196, 0, 11]], colour: skin },
    { way: [[176, 196, 8, 12], [130, 212, 12, 10], [88, 215, 12, 9], [56, 200, 10, 6]], colour: belly, blend: 7 },
  ];
}
function skull({ skin, belly, dark, eye: iris, horn: [gold, light] }) {
  return [
    { way: [[182, 138, -4, 50], [150, 130, 0, 48]], colour: skin },
    { way: [[140, 134, 2, 44], [104, 142, 8, 34], [72, 146, 12, 27], [54, 146, 12, 23]], colour: skin, blend: 18 },
    { way: [[166, 162, 14, 28]], colour: skin, blend: 16 },
    { way: [[62, 158, 22, 8], [60, 184, 20, 5], [66, 206, 18, 0.8]], colour: WHITE },
    { way: [[84, 160, 14, 7], [84, 182, 12, 4], [88, 200, 10, 0.8]], colour: WHITE },
    { way: [[32, 148, 16, 7], [56, 164, 26, 9], [96, 165, 30, 9], [134, 156, 34, 9], [164, 134, 36, 3]], colour: belly, blend: 5 },
    { way: [[120, 118, 22, 28]], colour: dark, blend: 6, flat: 0.7 },
    { way: [[117, 120, 28, 24]], colour: '#fffdf4', flat: 0.85, eye: true },
    { way: [[109, 122, 40, 16]], colour: iris, paint: true, gloss: 1.6 },
    { way: [[107, 110, 40, 4], [106, 122, 40, 6.5], [107, 134, 40, 4]], colour: '#2a0a1c', paint: true, gloss: 1.6 },
    { way: [[101, 114, 40, 5.2]], colour: '#ffffff', paint: true },
    { way: [[78, 112, 44, 5], [100, 100, 50, 10], [130, 94, 52, 12], [160, 102, 44, 8], [176, 112, 38, 2]], colour: skin, blend: 3 },
    { way: [[40, 136, 40, 4.5]], colour: dark, paint: true, gloss: 0 },
    // the crown
    ...[[118, 62, 104, 22], [186, 62, 206, 26]].map(([x, y, tx, ty]) => ({ way: [[x, y + 8, 24, 13], [tx, ty, 22, 2]], colour: gold, tip: light })),
    { way: [[152, 68, 34, 18], [154, 8, 30, 2]], colour: gold, tip: light },
    { way: [[108, 84, 30, 9], [150, 74, 42, 11], [198, 84, 26, 9]], colour: gold, tip: light, blend: 2 },
    { way: [[152, 70, 50, 11]], colour: '#e8183c', gloss: 2 },
    ...[[102, 20, 5], [154, 6, 6.5], [208, 24, 5]].map(([x, y, r]) => ({ way: [[x, y, 30, r]], colour: '#ff3a5c', gloss: 2 })),
  ];
}
/** He laughs with who has won at his wheel: his mouth wide open, his eye shut in a bow. */
const glad = (c) => [
  ...turned(jaw(c), 168, 168, -26),
  ...skull(c),
  { way: [[119, 122, 40, 31], [143, 120, 36, 25]], colour: c.skin, flat: 0.6, blend: 3 },
  { way: [[90, 138, 50, 5], [100, 118, 57, 7], [119, 110, 60, 8], [138, 119, 57, 7], [148, 138, 50, 4]], colour: c.dark },
];
/** A golden rattle: rings on a dark core, each smaller than the last, and a red bead at the end. The first is as thick as the tail. */
const rattle = ({ horn: [gold, light] }) => [
  { way: [[40, 100, -8, 18], [186, 100, -8, 8]], colour: '#7a3608' }, // begins behind the first ring: before it, it would be a dark notch
  ...[37, 35, 32, 28, 23].map((high, i) => {
    const [x, r] = [[18, 54, 89, 122, 152][i], [18, 17.5, 16.5, 15.5, 14][i]];
    return { way: [[x, 100 - high + r, 0, r], [x + 4, 100, 6, r], [x, 100 + high - r, 0, r]], colour: light, tip: gold };
  }),
  { way: [[188, 100, 4, 11]], colour: '#e8183c', tip: '#ff5a7a', gloss: 2 },
];
export const layers = (c) => serpent(c, { glad: glad(c), mane: hood(c), jaw: jaw(c), skull: skull(c), startled: startled(c, 115, 122, [c.skin, c.skin]) }, { tail: rattle(c) });
