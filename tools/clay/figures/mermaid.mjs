// The mermaid: the diva of the sea. She sings into a horn of shell, and ships forget where they were going.
import { ball, egg, eye, ground, hand, lids, line, moved, on, polished, scales, shifted, struck, tube, turned, wind } from '../shapes.mjs';

const SKIN = '#ffcaa2', HAIR = '#ff3d8b', HAIR_TIP = '#ffb8dc', DEEP = '#c8186e', GOLD = '#ffc93a', ORANGE = '#ff7a2e', CREAM = '#fff0d8', LASH = '#6a1040', SHADOW = '#ee9ed2', SHELL = '#0fa8b8', SHELL_TIP = '#8af0e4';
/** A fair face has light in its shadows, or they look like a beard. */
const FAIR = { glow: 0.56 };
const [FAR, NEAR] = [[121, 102, 26, 18], [163, 102, 31, 21]];
const tail = [[175, 212, -2, 16], [175, 220, 0, 20], [178, 234, 2, 27], [188, 264, 2, 27], [216, 298, 2, 23], [258, 308, 2, 17], [291, 284, 0, 11], [300, 252, -2, 7]];
/** A star with five round arms. */
const star = (x, y, z, r, colour, tip, turn = -Math.PI / 2) => [0, 1, 2, 3, 4].map((i) => {
  const a = turn + (i * Math.PI * 2) / 5;
  return tube([[x, y, z, r * 0.42], [x + Math.cos(a) * r * 0.6, y + Math.sin(a) * r * 0.6, z - 1, r * 0.26], [x + Math.cos(a) * r, y + Math.sin(a) * r, z - 3, r * 0.14]], colour, tip, { blend: 2, flat: 0.8 });
});
/** A note that has left the horn. */
const note = (x, y, lean, colour, tip) => [
  tube([[x, y, 0, 7.4], [x + 4, y - 2, 0, 7]], colour, tip),
  tube([[x + 9, y - 2, 2, 2.6], [x + 9 + lean, y - 32, 2, 2.8]], colour, tip, { blend: 2 }),
  tube([[x + 9 + lean, y - 32, 2, 3.4], [x + 18 + lean, y - 24, 2, 4.4], [x + 21 + lean, y - 13, 2, 1]], colour, tip, { blend: 2 }),
];
/** Locks that stream one way and roll up at their ends ([x, y, radius] along each), with strands in the colour of their tips. */
const mane = (locks, z, colour, tip) => locks.flatMap((way, i) => [
  tube(way.map(([x, y, r]) => [x, y, z + i * 3, r]), colour, tip, { blend: 5 }),
  ...[-0.42, 0.34].map((side) => line(way.slice(1, -2).map(([x, y, r], k, { length }) => [x, y + side * r, 0.3 + Math.sin((Math.PI * k) / (length - 1))]), tip, 2, { soft: 1 })),
]);
/** Lashes over an open eye, longest at their outer end; `side` is where that is. */
const lashes = ([x, y, z, r], side) => {
  const at = (degrees, far, up, thick) => [x + side * Math.cos(degrees * Math.PI / 180) * r * far, y - Math.sin(degrees * Math.PI / 180) * r * far, z + r * up, r * thick];
  return [
    tube([at(132, 1, 0.4, 0.03), at(106, 1, 0.5, 0.08), at(74, 1, 0.55, 0.12), at(46, 1.02, 0.5, 0.14), at(22, 1.08, 0.35, 0.13), at(22, 1.4, 0.2, 0.02)], LASH),
    tube([at(48, 1.04, 0.4, 0.1), at(42, 1.42, 0.3, 0.03)], LASH),
  ];
};
const skull = [ball(154, 94, 0, 49, SKIN), tube([[150, 112, 6, 36], [143, 128, 12, 22]], SKIN, SKIN, { blend: 18 })];
const high = ground(skull);
const parts = {
  tune: note(64, 128, 2, '#ffb81c', '#fff0a0'),
  echo: note(40, 140, -2, '#28c8e8', '#d0faff'),
  hairBackFar: mane([
    [[170, 70, 18], [206, 40, 24], [250, 44, 25], [292, 74, 19], [330, 72, 12], [340, 46, 7], [322, 38, 2]],
    [[180, 92, 20], [222, 92, 25], [254, 126, 25], [290, 156, 19], [326, 148, 12], [334, 122, 7], [316, 116, 2]],
    [[172, 112, 18], [196, 148, 22], [204, 188, 21], [226, 220, 16], [256, 222, 10], [266, 202, 6], [252, 194, 2]],
  ], -58, DEEP, HAIR),
  hairBack: mane([
    [[158, 62, 18], [188, 22, 22], [232, 16, 23], [270, 40, 18], [304, 36, 12], [312, 12, 7], [294, 6, 2]],
    [[176, 76, 20], [218, 62, 25], [258, 86, 25], [298, 116, 19], [338, 106, 12], [346, 80, 7], [328, 74, 2]],
    [[176, 104, 20], [210, 122, 24], [230, 160, 23], [260, 192, 17], [292, 186, 11], [300, 162, 6], [284, 156, 2]],
  ], -34, HAIR, HAIR_TIP),
  armFar: [
    tube([[196, 164, -4, 9.5], [232, 172, -2, 8], [256, 138, 0, 6.4]], SKIN, SKIN),
    ...hand(259, 132, 2, 10, [-2.5, -1.95, -1.4, -0.5], [21, 26, 27, 19], SKIN),
  ],
  fluke: [-1, 1].flatMap((side) => [0.95, 0.62, 0.28].map((lean, i) => tube(wind(300, 256, side * lean - Math.PI / 2, 84 - i * 12, 15, () => side * 1.3, { z: -6 - i, end: 0.22, fat: 0.6 }), ORANGE, '#ffe58a', { blend: 5, flat: 0.6 }))),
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
  head: polished([
    ball(174, 90, -24, 50, HAIR),
    ...skull,
    ...eye(...FAR, { iris: '#16c494', rim: '#067058', look: [-0.16, 0.02], size: 0.76 }),
    ...eye(...NEAR, { iris: '#16c494', rim: '#067058', look: [-0.2, 0.02], size: 0.76 }),
    tube(on(high, [[140, 111, 2.6], [136, 117, 4.6]], 0.1), SKIN, '#ffa58c', { blend: 4 }),
    ball(181, 128, 0, 12, '#ff8088', { paint: true, soft: 11 }), ball(112, 125, 0, 7, '#ff8088', { paint: true, soft: 7 }),
    // the spot that all divas have
    ball(171, 131, 0, 1.7, LASH, { paint: true }),
    tube(on(high, [[104, 79, 0.8], [114, 73, 1.9], [127, 73, 1.3]], -0.2), DEEP), tube(on(high, [[154, 72, 1.5], [170, 66, 2.3], [187, 74, 0.8]], -0.2), DEEP),
  ], FAIR),
  // open in song: it grows and shrinks with the notes
  mouth: [
    { area: [[124, 126], [124, 126], [132, 127], [139, 128.4], [147, 126.4], [157, 123.6], [157, 123.6], [153, 136], [141, 142], [129, 137]], z: 0, round: 2.4, colour: '#f4587c' },
    { area: [[127.4, 128.6], [127.4, 128.6], [139, 131], [153.6, 126.6], [153.6, 126.6], [150, 134.6], [141, 139], [131.6, 135]], round: 2, paint: true, colour: '#7a1030', gloss: 0.3 },
    ball(141, 140, 0, 6, '#ff8aa4', { paint: true, gloss: 0.3, cut: [0, 1, 139] }),
    { area: [[128, 128.8], [128, 128.8], [139, 131], [153, 126.8], [153, 126.8], [150, 130.6], [140, 134], [130.6, 132]], round: 2, paint: true, colour: '#ffffff', glow: 0.3 },
  ],
  eyelids: [...lashes(FAR, -1), ...lashes(NEAR, 1)],
  gasp: [],
  lid: [],
  hairFront: [
    tube([[184, 46, 20, 12], [150, 47, 30, 15], [122, 56, 28, 12], [104, 72, 20, 7], [98, 84, 14, 1.6]], HAIR, HAIR_TIP, { blend: 3 }),
    tube([[170, 42, 30, 12], [142, 36, 34, 14], [110, 46, 26, 13], [92, 74, 14, 10], [74, 84, 10, 6], [66, 70, 10, 1.6]], HAIR, HAIR_TIP, { blend: 3 }),
    tube([[170, 42, 30, 12], [196, 58, 34, 16], [210, 94, 22, 14], [202, 128, 18, 13], [212, 156, 16, 10], [232, 162, 16, 6], [238, 148, 16, 1.6]], HAIR, HAIR_TIP, { blend: 3 }),
    ...star(192, 54, 52, 20, '#ff8a1c', '#ffe27a', -1.3),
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
// the highest note of all
parts.gasp = polished([
  ...struck(parts.head, 1.1),
  { way: egg(139, 134, 40, 13, 10.5, 1.4), colour: '#f4587c', flat: 0.4 }, { way: egg(139, 134, 0, 10, 7.5, 1.4), colour: '#7a1030', paint: true, gloss: 0.3 }, ball(140, 141, 0, 5, '#ff8aa4', { paint: true, gloss: 0.3 }),
  ...lashes(FAR, -1), ...lashes(NEAR, 1),
], FAIR);
parts.mouth = turned(parts.mouth, 141, 129, 0, 0.88);
/** Her face has to be read from afar. */
const SIZES = { hairBackFar: 1.04, hairBack: 1.04, head: 1.28, gasp: 1.28, mouth: 1.28, eyelids: 1.28, hairFront: 1.28 };
for (const [name, by] of Object.entries(SIZES)) parts[name] = moved(turned(parts[name], 166, 146, 0, by), 0, -8);
parts.lid = polished(lids(parts.head, SKIN, LASH, SHADOW), FAIR);
/** Notes rise from the horn by themselves. */
export const hidden = ['tune', 'echo'];
export const size = [372, 380];
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { hairBackFar: [176, 88, 'head'], hairBack: [176, 80, 'hairBackFar'], armFar: [196, 164, 'body'], fluke: [300, 256, 'body'], body: [174, 206], head: [166, 140, 'body'], mouth: [136, 116, 'head'], gasp: [166, 140, 'head'], lid: [166, 140, 'head'], eyelids: [166, 140, 'head'], hairFront: [168, 56, 'head'], armNear: [152, 164, 'body'] } }, -22, 40);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { fluke: [0, 0, 16], hairBackFar: [0, 0, 5], armFar: [0, 0, 12], head: [0, 0, 5], mouth: [0, 0, 0, 0.7] },
  hit: { head: [0, 0, 8], mouth: [0, 0, 0, 0.4], fluke: [0, 0, -14] },
  win: { head: [0, 0, 6], mouth: [0, 0, 0, 1.2], armFar: [0, 0, -14], armNear: [0, 0, -6] },
  die: { head: [0, 0, 12], mouth: [0, 0, 0, 1.25], armFar: [0, 0, -25], armNear: [-6, 24, -20], fluke: [0, 0, 24] },
};
