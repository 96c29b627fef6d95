// The god of the sea: the sea is his beard. Whole families of fish live in it.
import { ball, eye, lid, lids, lock, shifted, struck, tube, wind } from '../shapes.mjs';

const SKIN = '#f2a064', SHADE = '#d8703e', FOAM = '#ffffff', MIST = '#c8f6ff', AQUA = '#2fd0ee', SEA = '#1470dc', DEEP = '#0c3aa8', GOLD = '#ffb81c', PALE = '#fff0a0', RED = '#f0304a', NIGHT = '#1c1250';
/** A wave of the beard: it falls, swings, and breaks in a curl of foam. */
const wave = (x, y, angle, long, r, swing, curl, z, colour, tip) => {
  const way = wind(x, y, angle, long, r, (t) => swing + curl * t ** 4, { z, steps: 30 }).map(([a, b, c], i) => [a, b, c + i * 0.3, r * (0.16 + 0.84 * Math.sin(Math.PI * (0.3 + (0.7 * i) / 30)) ** 0.8)]);
  const crest = way.slice(-13).map(([a, b, c, w], i) => [a, b, c + 1.5, w * Math.min(1.15, 0.7 + i * 0.12)]);
  return [{ way, colour, tip, blend: 3 }, { way: crest, colour: MIST, tip: FOAM, blend: 6 }];
};
/** A band of gold around a limb. */
const cuff = (x, y, z, r, angle, thick) => {
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  return tube([-1, -0.7, 0, 0.7, 1].map((k) => [x + c * k * r, y + s * k * r, z + Math.sqrt(1 - k * k * 0.99) * r, thick]), GOLD, GOLD, { gloss: 1.5 });
};
const fish = (x, y, z, r, colour, tip) => [
  tube([[x + r * 1.3, y - r * 0.8, z, r * 0.3], [x + r * 0.8, y, z, r * 0.5], [x + r * 1.3, y + r * 0.8, z, r * 0.3]], tip, tip),
  tube([[x - r * 0.3, y, z, r], [x + r * 0.7, y, z, r * 0.5]], colour, tip, { blend: 2 }),
  ...eye(x - r * 0.5, y - r * 0.2, z + r * 0.7, r * 0.42, { iris: NIGHT, size: 0.6 }),
];
const parts = {
  hair: [
    ...Array.from({ length: 8 }, (_, i) => { const t = i / 7; return lock(196 + t * 14, 78 + t * 60, -0.75 + t * 1.7, 118 - Math.abs(t - 0.4) * 40, 18, i % 2 ? 2.6 : -2.2, -50 + (i % 2) * 14, i % 2 ? SEA : DEEP, i % 2 ? MIST : AQUA); }),
  ],
  armFar: [
    tube([[246, 208, -10, 28], [296, 232, -8, 21], [268, 274, 6, 16]], SKIN, SKIN),
    ball(262, 278, 10, 18, SKIN, { blend: 4 }),
    ...[0, 1, 2, 3].map((i) => tube([[252 + i * 8, 276, 24, 6], [248 + i * 8, 290, 22, 6.4], [254 + i * 7, 298, 12, 5]], SKIN, SKIN, { blend: 1 })),
  ],
  body: [
    tube([[120, 212, -6, 34], [180, 204, 0, 38], [240, 212, -6, 34]], SKIN, SKIN),
    tube([[180, 220, -4, 58], [180, 262, -10, 40]], SKIN, SKIN, { blend: 10 }),
  ],
  trident: [
    tube([[58, 350, 0, 6], [52, 90, 0, 6]], GOLD, GOLD),
    tube([[52, 100, 4, 6], [51, 50, 4, 7], [50, 14, 4, 1]], GOLD, PALE),
    tube([[50, 92, 4, 6], [28, 84, 4, 6.4], [22, 56, 4, 6], [26, 26, 4, 1]], GOLD, PALE, { blend: 2 }),
    tube([[52, 92, 4, 6], [76, 84, 4, 6.4], [80, 56, 4, 6], [74, 26, 4, 1]], GOLD, PALE, { blend: 2 }),
    ball(51, 94, 8, 10, GOLD, { blend: 3 }), ball(51, 94, 16, 6, RED, { gloss: 1.8 }),
  ],
  armNear: [
    tube([[112, 214, 0, 30], [76, 250, 10, 22], [58, 208, 14, 15]], SKIN, SKIN),
    ...[0, 1, 2, 3].map((i) => tube([[70, 184 + i * 9, 16, 7], [52, 183 + i * 9, 24, 7.4], [42, 186 + i * 9, 14, 6]], SKIN, SKIN, { blend: 1 })),
    cuff(63, 222, 12, 18, -0.35, 5),
  ],
  beardBack: [
    tube([[170, 186, -20, 52], [170, 240, -24, 56], [190, 272, -28, 34]], DEEP, SEA),
    ...wave(120, 176, 1.9, 262, 23, -1.7, -15, -14, DEEP, AQUA),
    ...wave(136, 186, 1.8, 232, 22, -1.6, -15, -8, SEA, AQUA),
    ...wave(154, 190, 1.7, 200, 22, -1.6, -15, -2, DEEP, AQUA),
  ],
  head: [
    ball(176, 122, 0, 52, SKIN),
    tube([[160, 136, 10, 42], [150, 150, 12, 34]], SKIN, SKIN, { blend: 14 }),
    ball(226, 130, 0, 12, SKIN, { blend: 4 }),
    ...eye(135, 122, 38, 18, { iris: '#14c8e8', look: [-0.3, 0.1], size: 0.72 }),
    ...eye(187, 122, 42, 22, { iris: '#14c8e8', look: [-0.3, 0.1], size: 0.72 }),
    tube([[160, 118, 46, 7], [148, 144, 54, 13]], SKIN, '#ff8a5a', { blend: 6 }),
  ],
  gasp: [],
  fury: [],
  eyelids: [...lid(135, 122, 38, 18, SHADE, 0.24, -0.3), ...lid(187, 122, 42, 22, SHADE, 0.24, 0.3)],
  lid: [],
  beard: [
    ...wave(134, 168, 1.9, 206, 18, -1.5, -15, 14, SEA, MIST),
    ...wave(152, 174, 1.75, 176, 18, -1.5, -15, 20, AQUA, MIST),
    ...wave(172, 176, 1.6, 150, 18, -1.5, -15, 26, SEA, MIST),
    ...wave(192, 174, 1.42, 128, 17, -1.5, -15, 30, AQUA, MIST),
    ...wave(212, 164, 1.2, 112, 15, -1.5, -15, 32, SEA, MIST),
    tube([[154, 164, 50, 12], [130, 172, 46, 13], [104, 162, 36, 9], [92, 142, 30, 2]], FOAM, MIST),
    tube([[156, 164, 52, 12], [188, 174, 50, 14], [220, 162, 38, 10], [240, 142, 30, 2]], FOAM, MIST),
  ],
  browFar: [tube([[108, 104, 46, 2], [128, 98, 56, 7.5], [156, 112, 56, 5]], FOAM, FOAM)],
  browNear: [tube([[165, 113, 60, 5], [190, 96, 64, 9], [220, 90, 52, 6], [236, 74, 42, 1]], FOAM, FOAM)],
  guests: [...fish(196, 238, 62, 12, '#ff9a1c', '#ffe27a'), ...fish(140, 262, 60, 9, RED, '#ff9ab0')],
  crown: [
    ...[[120, 84, -2.2, 34, 6], [144, 70, -1.9, 44, 7.5], [176, 62, -1.57, 54, 9], [208, 68, -1.2, 44, 7.5], [230, 84, -0.85, 34, 6]].flatMap(([x, y, a, l, r]) => [
      tube([[x, y, 24, r], [x + Math.cos(a) * l * 0.6, y + Math.sin(a) * l * 0.6, 24, r * 0.8], [x + Math.cos(a) * l, y + Math.sin(a) * l, 24, 1]], GOLD, PALE),
    ]),
    tube([[122, 96, 30, 8], [146, 82, 46, 10], [178, 76, 54, 11], [210, 82, 44, 10], [232, 100, 24, 8]], GOLD, GOLD, { blend: 5 }),
    ball(174, 77, 64, 8, RED, { gloss: 1.8 }), ball(146, 83, 56, 5.4, MIST), ball(204, 82, 54, 5.4, MIST),
  ],
};
parts.gasp = struck(parts.head);
// when he has had enough, the blood rises to his face, and his eyes burn
const RAGING = { [SKIN]: '#ea5238', '#ff8a5a': '#ff2a24', '#14c8e8': '#ff2410', '#fffdf4': '#ffe45a' };
parts.fury = parts.head.map((l) => ({ ...l, colour: RAGING[l.colour] ?? l.colour, tip: RAGING[l.tip] ?? l.tip }));
parts.lid = lids(parts.head, SHADE);
export const size = [360, 370];
export const hidden = ['fury'];
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { hair: [196, 106, 'head'], armFar: [246, 208, 'body'], body: [180, 266], trident: [56, 208, 'armNear'], armNear: [112, 214, 'body'], beardBack: [160, 182, 'body'], head: [180, 176, 'body'], gasp: [180, 176, 'head'], fury: [180, 176, 'head'], lid: [180, 176, 'head'], eyelids: [180, 176, 'head'], beard: [166, 166, 'head'], browFar: [130, 102, 'head'], browNear: [198, 96, 'head'], guests: [170, 246, 'body'], crown: [178, 88, 'head'] } }, 0, 4);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { beard: [0, 0, 4], beardBack: [0, 0, -3], hair: [0, 0, 4], armNear: [0, 0, 5], guests: [-8, 0] },
  // his crown jumps, and his beard flies up
  hit: { body: [14, 0, 8], head: [0, 0, 10], armFar: [0, 0, -30], armNear: [0, 0, 16], hair: [0, 0, 14, 1.1], beard: [0, 0, -26], beardBack: [0, 0, -18], guests: [30, -24], crown: [8, -40, 18], browFar: [0, -8, -20], browNear: [0, -8, 20] },
  win: { armNear: [0, 14, -12], head: [0, 0, -4], beard: [0, 0, -4] },
  // he leans towards who shoots at him, his hair on end and his trident raised
  boil: { body: [0, 0, -6], hair: [6, -10, -10, 1.22], armNear: [-6, -34, 4], armFar: [0, -6, -34], browFar: [2, 8, 14], browNear: [-2, 8, -14], crown: [0, -8, 0, 1.06] },
  // his crown slips, his hand lets go of the trident, and he stares with raised brows
  die: { crown: [28, -12, 30], armNear: [0, 10, 44], trident: [-15, 71, -85], armFar: [0, 0, -30], guests: [50, -20], beard: [0, 10, 6], head: [0, 6, 8], browFar: [-4, -14, -34], browNear: [8, -6, 36] },
};
