// The mermaid: the diva of the sea. She sings into a horn of shell, and ships forget where they were going.
import { ball, eye, ground, hand, lids, lock, moved, on, polished, scales, shifted, tube, turned, wind } from '../shapes.mjs';

const SKIN = '#ffcaa2', HAIR = '#ff3d8b', HAIR_TIP = '#ffb8dc', DEEP = '#c8186e', GOLD = '#ffc93a', ORANGE = '#ff7a2e', CREAM = '#fff0d8', LASH = '#6a1040', SHELL = '#0fa8b8', SHELL_TIP = '#8af0e4';
const tail = [[175, 212, -2, 16], [175, 220, 0, 20], [178, 234, 2, 27], [188, 264, 2, 27], [216, 298, 2, 23], [258, 308, 2, 17], [291, 284, 0, 11], [300, 252, -2, 7]];
/** A star with five round arms. */
const star = (x, y, z, r, colour, tip, turn = -Math.PI / 2) => [0, 1, 2, 3, 4].map((i) => {
  const a = turn + (i * Math.PI * 2) / 5;
  return tube([[x, y, z, r * 0.42], [x + Math.cos(a) * r * 0.6, y + Math.sin(a) * r * 0.6, z - 1, r * 0.26], [x + Math.cos(a) * r, y + Math.sin(a) * r, z - 3, r * 0.14]], colour, tip, { blend: 2, flat: 0.8 });
});
/** The round lid of an open eye, with lashes that sweep out to its side (1 or -1). */
const painted = (x, y, z, r, side) => {
  const at = (degrees, far) => [x + side * Math.cos((degrees * Math.PI) / 180) * r * far, y - Math.sin((degrees * Math.PI) / 180) * r * far];
  return [
    tube([[...at(160, 0.98), z + r * 0.2, r * 0.06], [...at(125, 0.94), z + r * 0.36, r * 0.15], [...at(80, 0.94), z + r * 0.42, r * 0.19], [...at(40, 0.96), z + r * 0.36, r * 0.17], [...at(10, 1), z + r * 0.2, r * 0.06]], '#b44ce0', '#b44ce0', { blend: 2 }),
    tube([[...at(168, 0.96), z + r * 0.4, r * 0.05], [...at(125, 0.78), z + r * 0.72, r * 0.11], [...at(80, 0.74), z + r * 0.8, r * 0.14], [...at(36, 0.86), z + r * 0.66, r * 0.15], [...at(16, 1.2), z + r * 0.4, r * 0.1], [...at(22, 1.6), z + r * 0.3, r * 0.02]], LASH),
  ];
};
/** A note that has left the horn. */
const note = (x, y, lean, colour, tip) => [
  tube([[x, y, 0, 7.4], [x + 4, y - 2, 0, 7]], colour, tip),
  tube([[x + 9, y - 2, 2, 2.6], [x + 9 + lean, y - 32, 2, 2.8]], colour, tip, { blend: 2 }),
  tube([[x + 9 + lean, y - 32, 2, 3.4], [x + 18 + lean, y - 24, 2, 4.4], [x + 21 + lean, y - 13, 2, 1]], colour, tip, { blend: 2 }),
];
const skull = [ball(156, 96, 0, 48, SKIN), tube([[151, 112, 6, 37], [141, 129, 12, 20]], SKIN, SKIN, { blend: 16 })];
const high = ground(skull);
const parts = {
  tune: note(64, 128, 2, '#ffb81c', '#fff0a0'),
  echo: note(40, 140, -2, '#28c8e8', '#d0faff'),
  hairBack: [
    lock(180, 100, 1.35, 130, 15, -2.6, -50, DEEP, HAIR),
    lock(188, 66, -0.35, 150, 16, 2.6, -50, DEEP, HAIR),
    lock(192, 84, 0.3, 168, 17, 3.2, -46, DEEP, HAIR),
    lock(190, 104, 0.85, 176, 17, -2.8, -44, DEEP, HAIR),
    lock(186, 76, -0.05, 158, 17, 3.0, -34, HAIR, HAIR_TIP),
    lock(188, 92, 0.55, 182, 18, 2.8, -30, HAIR, HAIR_TIP),
    lock(184, 108, 1.1, 150, 16, -2.6, -30, HAIR, HAIR_TIP),
    ball(174, 94, -24, 50, HAIR, { blend: 8 }),
  ],
  armFar: [
    tube([[196, 164, -4, 9.5], [232, 172, -2, 8], [256, 138, 0, 6.4]], SKIN, SKIN),
    ...hand(259, 132, 2, 8, [-2.3, -1.8, -1.3, -0.6], [20, 25, 24, 18], SKIN),
  ],
  fluke: [
    ...[-2.3, -2.0, -1.7].map((a, i) => tube(wind(300, 256, a - 0.2, 76 - Math.abs(i - 1) * 6, 13, () => -0.9, { z: -6 + i, end: 0.05, fat: 0.5 }), ORANGE, '#ffe58a', { blend: 4, flat: 0.6 })),
    ...[-0.8, -1.1, -1.4].map((a, i) => tube(wind(300, 256, a + 0.1, 70 - Math.abs(i - 1) * 6, 13, () => 0.9, { z: -6 + i, end: 0.05, fat: 0.5 }), ORANGE, '#ffe58a', { blend: 4, flat: 0.6 })),
  ],
  body: [
    tube([[166, 132, 0, 9], [174, 162, 2, 10.5]], SKIN, SKIN),
    // the only shade that her chin throws
    ball(167, 144, 0, 13, '#f0a58c', { paint: true, soft: 9 }),
    tube([[152, 170, 4, 9.5], [176, 165, 2, 12], [199, 170, -2, 9.5]], SKIN, SKIN, { blend: 8 }),
    tube([[175, 178, 2, 21], [175, 198, 1, 16], [175, 214, 1, 18]], SKIN, SKIN, { blend: 8 }),
    // a bodice of two shells
    ...[[187, 186, -0.3], [164, 187, 0.3]].flatMap(([x, y, lean]) => [-0.9, 0.9, -0.45, 0.45, 0].map((a) => tube([[x, y + 9, 14, 4], [x + Math.sin(a + lean) * 13, y + 7 - Math.cos(a) * 15, 17, 5]], SHELL, SHELL_TIP, { blend: 2 }))),
    { way: tail, colour: ORANGE, blend: 2 },
    ...scales(tail, 9, ORANGE, GOLD, { darkEnd: '#ff4f4a', lightEnd: '#ffb03a', }),
    // the hem of her dress: pearls
    ...[-2, -1, 0, 1, 2].map((i) => ball(175 + i * 9, 214 - i * i * 1.2, 19 - i * i * 2, 5.4, CREAM, { gloss: 1.5 })),
  ],
  // a fair face has light in its shadows, or they look like a beard
  head: polished([
    ...skull,
    ...eye(122, 97, 28, 18, { iris: '#16b8c8', look: [-0.16, -0.06], size: 0.78 }),
    ...eye(165, 97, 33, 21.5, { iris: '#16b8c8', look: [-0.16, -0.06], size: 0.78 }),
    tube(on(high, [[141, 106, 3], [138, 112, 4]], 0.3), SKIN, '#ffae90', { blend: 4 }),
    ball(178, 123, 0, 11, '#ff8f8c', { paint: true, soft: 10 }), ball(115, 121, 0, 7, '#ff8f8c', { paint: true, soft: 7 }),
    // brows in high, easy bows
    tube(on(high, [[112, 75, 1.2], [120, 69, 2.4], [133, 70, 1.6]], -0.4), DEEP), tube(on(high, [[151, 68, 1.6], [167, 63, 2.8], [184, 72, 1.2]], -0.4), DEEP),
  ], { glow: 0.62 }),
  // open in song, with its corners up: it grows and shrinks with the notes
  mouth: [
    { area: [[123, 123], [123, 123], [131, 125], [138, 125.6], [146, 125], [156, 122], [156, 122], [151, 134], [139, 141], [128, 134]], z: 0, round: 3, colour: '#e23a62' },
    { area: [[126, 125], [126, 125], [138, 127.6], [153, 124.4], [153, 124.4], [149, 132.6], [139, 138.4], [130, 132.6]], round: 2, paint: true, colour: '#7c0c30', gloss: 0.3 },
    ball(140, 138, 0, 5.4, '#ff7a98', { paint: true, gloss: 0.3, cut: [0, 1, 138] }),
    { area: [[127, 125.2], [127, 125.2], [138, 127.6], [152, 124.6], [152, 124.6], [148, 128.8], [138, 130.8], [130, 129]], round: 2, paint: true, colour: '#ffffff', glow: 0.3 },
  ],
  eyelids: [...painted(122, 97, 28, 18, -1), ...painted(165, 97, 33, 21.5, 1)],
  lid: [],
  hairFront: [
    tube([[168, 48, 30, 12], [142, 45, 34, 13], [114, 56, 26, 10], [100, 80, 14, 2]], HAIR, HAIR_TIP, { blend: 3 }),
    tube([[168, 48, 30, 12], [194, 60, 34, 16], [210, 94, 22, 14], [204, 128, 18, 11], [218, 156, 16, 2]], HAIR, HAIR_TIP, { blend: 3 }),
    ...star(186, 62, 52, 19, '#ff8a1c', '#ffe27a', -1.3),
  ],
  armNear: [
    tube([[152, 164, 14, 10], [110, 194, 18, 8.4], [84, 168, 22, 6.6]], SKIN, SKIN),
    // the horn of shell
    ...[[106, 142, 20], [94, 149, 16.5], [83, 155, 13], [73, 160, 10], [64, 165, 7], [56, 169, 4.6], [48, 173, 2]].map(([x, y, r], i) => tube([[x - 9, y + 4 - r * 0.2, 20, r], [x - 12, y + 4 + r * 0.2, 20, r * 0.94]], i % 2 ? '#ffe2b8' : CREAM, '#ffd0c0', { blend: 0.6 })),
    ...[[104, 122, -1.9, 9], [90, 132, -2.1, 8], [78, 142, -2.2, 6], [116, 160, 1.1, 8]].map(([x, y, a, l]) => tube([[x - 9, y + 4, 22, 5], [x - 9 + Math.cos(a) * l, y + 4 + Math.sin(a) * l, 22, 1]], CREAM, HAIR_TIP, { blend: 3 })),
    tube([[106, 132, 24, 6], [113, 146, 30, 7], [107, 160, 24, 6]], HAIR_TIP, HAIR_TIP, { blend: 2 }),
    ...hand(80, 164, 32, 7.5, [-2.2, -1.8, -1.4], [17, 19, 17], SKIN),
  ],
};
parts.mouth = turned(parts.mouth, 140, 129, 0, 0.88);
for (const name of ['hairBack', 'head', 'mouth', 'eyelids', 'hairFront']) parts[name] = moved(turned(parts[name], 166, 146, 0, 1.12), 0, -8);
parts.lid = lids(parts.head, '#ffd0b4', LASH);
/** Notes rise from the horn by themselves. */
export const hidden = ['tune', 'echo'];
export const size = [352, 342];
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { hairBack: [176, 98, 'head'], armFar: [196, 164, 'body'], fluke: [300, 256, 'body'], body: [174, 206], head: [166, 140, 'body'], mouth: [136, 116, 'head'], lid: [166, 140, 'head'], eyelids: [166, 140, 'head'], hairFront: [168, 56, 'head'], armNear: [152, 164, 'body'] } }, -22, 2);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { fluke: [0, 0, 16], hairBack: [0, 0, 5], armFar: [0, 0, 12], head: [0, 0, 5], mouth: [0, 0, 0, 0.7] },
  hit: { head: [0, 0, 8], mouth: [0, 0, 0, 0.4], fluke: [0, 0, -14] },
  win: { head: [0, 0, 6], mouth: [0, 0, 0, 1.2], armFar: [0, 0, -14], armNear: [0, 0, -6] },
  die: { head: [0, 0, 12], mouth: [0, 0, 0, 1.25], armFar: [0, 0, -25], armNear: [-6, 24, -20], fluke: [0, 0, 24] },
};
