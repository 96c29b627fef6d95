// The guide: a young mermaid who rises from the foam and shows newcomers where to look. She stands at the left of her words, and points to the right.

import { head } from '../shapes/person.mjs';
import { ball, lids, moved, scales, tube, turned } from '../shapes.mjs';

const SKIN = '#f2b07a', BLUSH = '#ff7a6a', HAIR = '#12b4a4', TIP = '#a0f6d0', DEEP = '#0a7f8a', CORAL = '#ff5a6a', PINK = '#ffb0a0', GOLD = '#ffcc14', FOAM = '#ffffff';
const tail = [[136, 258, 0, 27], [136, 278, 0, 33], [136, 300, 0, 33]];
const face = moved(head({ skin: SKIN, blush: BLUSH, brow: DEEP, iris: '#7a34d8', lashes: '#4a1a3a', eyes: 22, nose: 7, mouth: 'laugh', thick: 4, look: [0.14, 0.02], ears: false }), 6, 8);
const parts = {
  body: [
    // her hair behind her
    ...[-1, 1].flatMap((side) => {
      const way = (beads) => beads.map(([x, ...rest]) => [134 + side * x, ...rest]);
      return [
        tube(way([[54, 110, -44, 30], [82, 168, -44, 30], [74, 226, -42, 26], [92, 272, -40, 17], [112, 266, -38, 7]]), DEEP, HAIR, { groove: [4, 2] }),
        tube(way([[40, 140, -36, 28], [54, 206, -34, 27], [50, 256, -32, 21], [70, 290, -30, 11], [84, 284, -30, 5]]), HAIR, TIP, { groove: [4, 2] }),
      ];
    }),
    tube([[134, 176, -16, 16], [135, 216, -8, 17]], SKIN),
    tube([[100, 226, -6, 15], [136, 220, 0, 20], [172, 226, -6, 15]], SKIN, SKIN, { blend: 8 }),
    // a bodice of shell
    tube([[112, 240, 2, 24], [136, 244, 4, 25], [160, 240, 2, 24]], CORAL), tube([[136, 246, 0, 33], [136, 266, 0, 28]], CORAL, CORAL, { blend: 8 }),
    tube([[104, 226, 18, 6], [122, 232, 28, 7], [136, 242, 32, 7], [150, 232, 28, 7], [168, 226, 18, 6]], PINK, PINK, { blend: 1 }),
    { way: tail, colour: HAIR, blend: 2 },
    ...scales(tail, 15, HAIR, TIP),
    ...[-2, -1, 0, 1, 2].map((i) => ball(136 + i * 13, 266 - i * i * 1.4, 28 - i * i * 3, 7.5, GOLD, { gloss: 1.6 })),
    // the arm on her hip
    tube([[98, 228, 0, 13], [66, 252, 8, 11], [94, 274, 24, 9.5]], SKIN), ball(102, 274, 26, 12, SKIN, { blend: 4 }),
    // foam
    ...[[66, 316, 4, 17], [206, 316, 4, 17], [90, 312, 24, 20], [182, 312, 24, 20], [114, 316, 40, 19], [160, 316, 40, 19], [137, 318, 48, 18], [46, 324, 0, 11], [226, 324, 0, 11]].map(([x, y, z, r]) => ball(x, y, z, r, FOAM, { blend: 4 })),
  ],
  arm: [
    tube([[172, 230, 4, 14], [206, 242, 14, 12], [236, 208, 24, 10]], SKIN),
    ...moved(turned([
      ball(252, 196, 28, 14, SKIN, { blend: 4 }),
      // a finger points, three are bent, the thumb lies over them
      tube([[256, 188, 32, 7.5], [270, 172, 32, 7.2], [284, 156, 30, 6.4]], SKIN, '#ffc89a', { blend: 2 }),
      ...[0, 1, 2].map((i) => tube([[266 - i, 196 + i * 8, 32, 6.4], [256 - i * 3, 200 + i * 6, 42, 6]], SKIN, SKIN, { blend: 1 })),
      tube([[242, 190, 38, 6.4], [254, 186, 46, 6]], SKIN, SKIN, { blend: 1 }),
    ], 246, 204, -6, 1.2), -13, 2),
    tube([[214, 214, 24, 6], [224, 222, 34, 6.4], [232, 230, 24, 5]], GOLD, GOLD, { gloss: 1.6 }),
  ],
  head: [
    ball(134, 112, -24, 78, HAIR),
    ...face,
    tube([[158, 48, 42, 20], [116, 56, 46, 22], [82, 88, 30, 18], [62, 132, 10, 15], [64, 172, 4, 4]], HAIR, TIP, { blend: 4, groove: [4, 2] }),
    tube([[146, 48, 42, 20], [180, 64, 40, 20], [200, 98, 20, 16], [208, 138, 8, 13], [202, 172, 4, 4]], HAIR, TIP, { blend: 4, groove: [4, 2] }),
    // a star of the sea
    ...[0, 1, 2, 3, 4].map((i) => { const a = -1.3 + i * 1.2566; return tube([[184, 54, 66, 12], [184 + Math.cos(a) * 26, 54 + Math.sin(a) * 26, 60, 6]], CORAL, PINK, { blend: 3, flat: 0.8 }); }),
  ],
  lid: [],
};
parts.lid = lids(parts.head, SKIN, '#4a1a3a');
export const size = [300, 340];
export const layers = parts;
