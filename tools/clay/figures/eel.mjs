// The electric eel: smooth and blunt, with a wide mouth, one soft fin all along it, and lights on its side.

import { hidden as asAll, startled } from '../shapes/serpent.mjs';
import { ball, egg, eye, lid, lids, line, mirror, tooth, tube } from '../shapes.mjs';

export { frames } from '../shapes/serpent.mjs';
export const hidden = [...asAll, 'roar', 'fierce'];
export const size = [340, 340];

export const palettes = {
  moray: { skin: '#b4e81c', back: '#4fae2e', dark: '#0c5a50', belly: '#fff0a0', fin: ['#1cb48c', '#e4ff6a'], lamp: ['#0f8f98', '#7cfbff'], eye: '#ffc81e' },
};

/** A light on its side, with its glow around it. */
const lamp = ({ lamp: [halo, light] }, x, y, long, wide = long) => [
  { way: egg(x, y, 0, long * 1.45, wide * 1.45), colour: halo, paint: true, soft: wide * 0.6 },
  { way: egg(x, y, 0, long, wide), colour: light, paint: true, glow: 0.85, gloss: 1.6 },
];

const neck = ({ skin }) => tube([[230, 148, -2, 43], [190, 146, 0, 46], [150, 142, 2, 49]], skin);
/** Its head melts into its body. */
const melts = ({ skin }) => ({ way: [[226, 52, 0, 60], [262, 96, 0, 70], [274, 146, 0, 70], [262, 196, 0, 70], [226, 240, 0, 60]], fade: true, colour: skin });

/** What is behind its face, unless it throws its mouth wide open. */
const cheek = (c) => [
  line([[166, 206], [196, 194], [240, 190]], c.belly, 18, { soft: 8 }),
  ...lamp(c, 142, 108, 6),
  ...lamp(c, 170, 116, 9),
  melts(c),
];

/** Teeth that hang from its upper lip, so long. */
const fangs = (those) => those.map(([x, y, long]) => tooth(x, y, 30, 7, x - 1, y + long));

function skull(c) {
  const { skin, belly, dark, eye: iris } = c;
  return [
    neck(c),
    tube([[150, 142, 2, 49], [106, 138, 6, 45], [74, 138, 8, 39]], skin, skin, { blend: 20 }),
    // a smile from its nose to its cheek
    tube([[34, 152, 14, 6], [52, 168, 26, 8], [98, 174, 32, 8.5], [138, 167, 42, 8], [160, 150, 47, 6.5], [170, 134, 48, 3]], belly, belly, { blend: 4 }),
    ...fangs([[62, 170, 22], [86, 174, 15], [110, 174, 13]]),
    ...eye(96, 106, 36, 26, { iris, look: [-0.3, 0.14], size: 0.66 }),
    ...lid(96, 106, 36, 26, c.back, 0.2, 0.42),
    ball(46, 124, 40, 4.5, dark, { paint: true, gloss: 0 }),
    ...cheek(c),
  ];
}
const THROAT = '#6a1040';
/** A whole head with its mouth wide open: its lip from the nose to the cheek, and what else that face has. */
const agape = (c, lip, ...face) => {
  const { skin, belly, dark } = c;
  return [
    // the jaw and the throat
    tube([[176, 176, -30, 26], [134, 216, -26, 24], [92, 238, -24, 19], [68, 236, -24, 15]], skin),
    { area: [[70, 120], [78, 150], [84, 186], [76, 222], [100, 240], [150, 216], [190, 190], [190, 130]], z: -12, round: 12, colour: THROAT, gloss: 0.3 },
    // the upper half, which it throws back
    neck(c),
    tube([[156, 134, 4, 44], [108, 118, 8, 36], [70, 108, 10, 31]], skin, skin, { blend: 20 }),
    line(lip.slice(2, 5).map(([x, y]) => [x, y + 20]), THROAT, 18),
    // both lips, and the tongue between them
    tube([[170, 196, -14, 14], [130, 232, -10, 13], [90, 252, -10, 11], [58, 240, -10, 8]], belly, belly, { blend: 8 }),
    tube([[150, 196, 14, 12], [118, 210, 12, 15], [92, 216, 10, 10]], '#ff6a8e', '#ff9ab0', { blend: 3 }),
    tube(lip, belly, belly, { blend: 4 }),
    line([[176, 206], [200, 194], [240, 190]], belly, 18, { soft: 8 }),
    ball(44, 94, 44, 4.5, dark, { paint: true, gloss: 0 }),
    ...lamp(c, 146, 104, 6),
    ...lamp(c, 172, 114, 9),
    ...face,
    melts(c),
  ];
};
/** It throws its lightning. */
const roar = (c) =>
  agape(
    c,
    [[34, 116, 20, 6], [52, 138, 30, 9], [94, 150, 38, 9], [136, 158, 46, 9], [166, 176, 46, 7], [182, 196, 40, 3]],
    ...fangs([[58, 144, 20], [80, 150, 15], [102, 154, 12]]),
    ...eye(98, 88, 36, 25, { iris: c.eye, look: [-0.3, 0.2], size: 0.6 }),
    ...lid(98, 88, 36, 25, c.back, 0.42, 0.5),
  );
/** It has won. */
const glad = (c) =>
  agape(
    c,
    [[32, 108, 20, 6], [50, 138, 30, 9], [94, 156, 38, 9], [136, 164, 46, 9], [170, 152, 48, 7], [186, 130, 48, 3]],
    ball(98, 90, 34, 25, c.skin, { flat: 0.8, blend: 3 }),
    tube([[74, 98, 56, 4], [82, 82, 62, 6], [98, 74, 66, 7], [114, 82, 62, 6], [122, 98, 56, 4]], c.dark),
    ball(146, 136, 44, 12, '#ff8a5a', { paint: true, soft: 9 }),
  );
/** It shows its clenched teeth. */
const fierce = (c) => {
  const { skin, belly, dark } = c;
  const row = (y, those) => those.map(([x, tip, r]) => tooth(x, y, 47, r, x, tip));
  return [
    tube([[166, 168, -8, 26], [126, 190, -2, 23], [82, 196, 0, 20], [52, 188, 0, 17]], skin),
    neck(c),
    tube([[150, 142, 2, 49], [106, 128, 6, 40], [74, 128, 8, 35]], skin, skin, { blend: 20 }),
    { area: [[34, 152], [70, 152], [120, 152], [164, 164], [158, 182], [120, 204], [70, 208], [38, 196]], z: 46, round: 6, colour: THROAT, gloss: 0.3 },
    ...row(206, [[60, 172, 11], [82, 174, 11], [104, 176, 10], [124, 178, 9]]),
    ...row(154, [[49, 188, 11], [71, 190, 11], [93, 190, 11], [114, 188, 10], [133, 184, 9]]),
    tube([[32, 146, 40, 8], [52, 150, 46, 9], [98, 146, 50, 9], [140, 150, 52, 8], [170, 170, 48, 6]], belly, belly, { blend: 4 }),
    tube([[170, 172, 48, 6], [144, 200, 54, 9], [100, 214, 56, 11], [62, 214, 54, 11], [36, 198, 46, 8]], belly, belly, { blend: 4 }),
    ...eye(96, 100, 36, 25, { iris: c.eye, look: [-0.3, 0.2], size: 0.56 }),
    ...lid(96, 100, 36, 25, c.back, 0.44, 0.62),
    ball(44, 114, 40, 4.5, dark, { paint: true, gloss: 0 }),
    ...cheek(c),
  ];
};
/** It looks at us. */
const ahead = (c) => {
  const { skin, belly, dark } = c;
  const both = (...lumps) => [...lumps, ...mirror(lumps, 186)];
  return [
    ...both(...paddle(c)),
    ball(186, 144, 0, 54, skin),
    tube([[146, 176, 0, 16], [160, 204, 10, 17], [186, 212, 16, 18], [212, 204, 10, 17], [226, 176, 0, 16]], skin),
    { area: [[140, 160], [232, 160], [226, 194], [186, 212], [146, 194]], z: 40, round: 8, colour: THROAT, gloss: 0.3 },
    tube([[172, 148, 34, 36], [200, 148, 34, 36]], skin, skin, { blend: 20 }),
    ...both(...[[152, 174, 24], [174, 182, 14]].map(([x, y, long]) => tooth(x, y, 58, 7, x + 1, y + long))),
    tube([[142, 176, 40, 5], [158, 202, 52, 9], [186, 212, 56, 10.5], [214, 202, 52, 9], [230, 176, 40, 5]], belly, belly, { blend: 4 }),
    tube([[130, 146, 34, 4], [145, 166, 50, 8], [166, 176, 62, 9], [186, 178, 64, 9], [206, 176, 62, 9], [227, 166, 50, 8], [242, 146, 34, 4]], belly, belly, { blend: 4 }),
    ...both(ball(174, 140, 40, 4.5, dark, { paint: true, gloss: 0 })),
    ...lamp(c, 186, 104, 6),
    ...[1, -1].flatMap((side) => [
      ...eye(186 - side * 30, 110, 50, 25, { iris: c.eye, look: [side * 0.14, 0.16], size: 0.64 }),
      ...lid(186 - side * 30, 110, 50, 25, c.back, 0.3, side * -0.42),
    ]),
  ];
};
const jaw = ({ skin, belly }) => [
  tube([[158, 160, -16, 26], [116, 170, -14, 25], [70, 172, -12, 19]], '#7a1848'),
  tube([[146, 174, 0, 14], [104, 178, 4, 14], [76, 176, 6, 9]], '#ff6a8e', '#ff9ab0', { blend: 3 }),
  tube([[166, 164, -8, 26], [126, 186, -2, 23], [82, 192, 0, 20], [52, 182, 0, 17]], skin),
  tube([[168, 182, 4, 13], [126, 198, 12, 14], [82, 204, 12, 13], [46, 188, 10, 11]], belly, belly, { blend: 10 }),
];
/** The small fin behind its cheek. */
const paddle = ({ fin: [root, tip] }) => {
  const edge = [[214, 164], [242, 184], [254, 208], [244, 224], [222, 216], [200, 194]];
  return [{ area: [[196, 168], ...edge], z: 0, round: 10, colour: root }, line(edge, tip, 5, { soft: 4 })];
};

const skin = (c) => [
  { way: [[-80, 128, -200, 190], [336, 128, -200, 190]], colour: c.skin },
  line([[-80, 0], [336, 0]], c.back, 58, { soft: 30 }),
  line([[-80, 256], [336, 256]], c.belly, 84, { soft: 14 }),
  ...[-64, 192, 448].flatMap((x) => lamp(c, x, 112, 34, 18)),
  ...[64, 320].flatMap((x) => lamp(c, x, 112, 20, 10.5)),
];
/** Its edge is wavy; repeats. */
const fin = ({ fin: [root, tip] }) => {
  const edge = Array.from({ length: 21 }, (_, i) => [i * 16 - 32, 12 + 7 * Math.cos((i * Math.PI) / 4)]);
  return [
    { area: [[-32, 170], ...edge, [288, 170]], z: 0, round: 8, colour: root },
    line(edge, tip, 18, { soft: 14 }),
    ...Array.from({ length: 11 }, (_, i) => line([[i * 32 - 40, 130, 1], [i * 32 - 24, 30, 0.4]], tip, 4, { soft: 3 })),
  ];
};
/** The fin runs around the end of its tail, to a point. */
const tail = ({ skin, fin: [root, tip] }) => {
  const above = [[0, 60], [60, 62], [120, 68], [180, 84], [228, 100]];
  const below = [[228, 100], [184, 115], [136, 130], [90, 136], [46, 130], [0, 116]];
  return [
    { area: [...above, ...below], z: 0, round: 5, colour: root },
    line(above, tip, 7, { soft: 5 }),
    line(below.slice(0, -1), tip, 7, { soft: 5 }),
    tube([[-10, 100, 0, 25], [60, 100, 0, 20], [130, 100, 0, 12], [196, 100, 0, 2]], skin, skin, { blend: 3 }),
  ];
};

/** For small pictures: the rest of it, curled up below its head. */
const coil = (c) => {
  const way = [[190, 146, 46], [226, 178, 46], [222, 226, 41], [172, 258, 33], [112, 262, 21], [60, 240, 3]];
  const edge = [[194, 132, 48], [238, 168, 50], [234, 236, 45], [176, 270, 37], [106, 272, 23], [54, 238, 2]];
  const { skin, fin: [root, tip] } = c;
  const at = (z) => ([x, y, r]) => [x, y, z, r];
  return [
    tube(edge.map(at(-60)), tip, tip, { flat: 0.3, glow: 0.6 }),
    tube(edge.map(([x, y, r]) => [x, y, -52, Math.max(1, r - 5)]), root, root, { flat: 0.3, blend: 2, glow: 0.4 }),
    tube(way.map(at(-44)), skin, skin, { blend: 3 }),
    ...[[200, 248, 9], [160, 262, 6], [122, 264, 7]].flatMap(([x, y, r]) => lamp(c, x, y, r)),
  ];
};

export const layers = (c) => {
  const head = skull(c);
  return {
    ...{ coil: coil(c), mane: paddle(c), jaw: jaw(c), skull: head, lid: lids(head, c.skin, c.dark), startled: startled(c, 96, 106, []).slice(0, -1) /* it has no brows */ },
    ...{ roar: roar(c), fierce: fierce(c), glad: glad(c), ahead: ahead(c) },
    ...{ skin: skin(c), comb: fin(c), tail: tail(c) },
  };
};
