// The queen of the deep: the last light down there hangs from her crown, and who comes to look is hers.
import { ball, beamingEye, eye, ground, hand, lid, lids, on, shifted, tentacle, tube, turned, wind } from '../shapes.mjs';

const NIGHT = '#3a1d9f', VIOLET = '#7038e4', ICE = '#d8fbff', SKIN = '#d2f4ff', SHADE = '#9dbdf0', LIGHT = '#5ff2ff', CORAL = '#ff2f74', TIP = '#ff9dba', LIP = '#c4145a';
const arm = (x, y, angle, long, r, a, b, side, z, far) =>
  tentacle(wind(x, y, angle, long, r, (t) => a + b * t ** 3, { z, rise: 8, end: 0.16, steps: 20, fat: 0.85 }), far ? '#2a1580' : NIGHT, far ? '#5a3ad0' : '#4fd8ff', far ? '#8a6cf0' : ICE, side, 0.5);
/** A light that shines from within. */
const lamp = (x, y, z, r, colours) => colours.map((c, i) => ball(x, y, z, r * (1 - i * 0.2), c, { paint: i > 0, glow: 0.85, gloss: 0.7 }));
/** Coral: a stem with branches, each [where it starts, angle, length]. */
const coral = (x, y, z, angle, long, r, colour, tip, twigs) => {
  const at = (a, part, by = 1) => [x + Math.cos(a) * long * part * by, y + Math.sin(a) * long * part * by];
  return [
    tube([[x, y, z, r], [...at(angle - 0.12, 0.5), z, r * 0.86], [...at(angle, 1), z, r * 0.62]], colour, tip),
    ...twigs.map(([part, a, l]) => {
      const [bx, by] = at(angle, part);
      const bent = a + (a < angle ? 0.3 : -0.3);
      return tube([[bx, by, z + 2, r * 0.72], [bx + Math.cos(a) * l * 0.6, by + Math.sin(a) * l * 0.6, z + 3, r * 0.6], [bx + Math.cos(bent) * l, by + Math.sin(bent) * l, z + 3, r * 0.5]], colour, tip, { blend: 3 });
    }),
  ];
};
const twig = (x, y, z, angle, long, r, twigs) => coral(x, y, z, angle, long, r, CORAL, TIP, twigs);
/** Below her hair, her head has its colour: it sways. */
const SCALP = tube([[130, 76, 0, 12], [150, 64, 0, 20], [196, 62, 0, 20], [222, 82, 0, 14]], '#4b1fc0', '#4b1fc0', { paint: true, soft: 2 });
const SKULL = [ball(176, 116, 0, 48, SKIN), tube([[164, 128, 8, 38], [150, 148, 12, 21]], SKIN, SKIN, { blend: 16 })];
/** Her jaw when it drops. */
const JAW = tube([[167, 128, 8, 39], [161, 152, 12, 27]], SKIN, SKIN, { blend: 18 });
const low = ground([...SKULL, JAW]);
/** Her cheeks when she laughs. */
const CHEEKS = tube([[165, 128, 8, 39], [154, 152, 12, 24]], SKIN, SKIN, { blend: 18 });
const merry = ground([...SKULL, CHEEKS]);
/** Her eyes when they are wide open, and the side to which their lashes point. */
const WIDE = [[146, 122, 36, 16, -1], [184, 122, 38, 20, 1]];
const NOSE = tube([[153, 126, 38, 4], [148, 138, 40, 6]], SKIN, SKIN, { blend: 6 });
/** Her arms grow out of them. */
const SHOULDERS = [[154, 195, 4, 11], [210, 195, 0, 11]];
/** An arm with an open hand, which melts into her shoulder, however it turns there; `side` is where it points. */
const limb = (side, way, [x, y, r], fan, long) => [
  tube(way, SKIN, SKIN),
  tube(way.map(([ax, ay, , ar]) => [ax, ay + ar * 0.7, 0, ar * 0.5]), SHADE, SHADE, { paint: true, soft: 7 }),
  ...hand(x, y, way.at(-1)[2] + 2, r, fan, long, SKIN, ICE),
  ball(way[0][0] - side * 7, way[0][1] - 2, 0, 18, SKIN, { fade: true }),
];
/** A dark line around an eye: each place [outwards, down, forward, thick] as parts of its radius. */
const arch = (x, y, z, r, side, way) => tube(way.map(([out, down, up, thick]) => [x + side * out * r, y + down * r, z + up * r, thick * r]), NIGHT);
const parts = {
  tentaclesFar: [
    ...arm(160, 236, 2.9, 170, 18, 1.2, 14, 1, -30, true),
    ...arm(204, 236, 0.2, 170, 18, -1.2, -14, -1, -30, true),
  ],
  hood: [
    // a collar of fins like a great open fan
    ...[-2.35, -2.0, -1.65, -1.3, -0.95, -0.6, -0.25, 0.1, 0.45].map((a) =>
      tube([[184, 150, -40, 14], [184 + Math.cos(a) * 62, 146 + Math.sin(a) * 62, -34, 18], [184 + Math.cos(a) * 98, 142 + Math.sin(a) * 98, -30, 9], [184 + Math.cos(a - 0.08) * 128, 138 + Math.sin(a - 0.08) * 122, -30, 1]], '#34149c', '#b07bff', { blend: 5, flat: 0.6 })),
  ],
  body: [
    tube([[182, 206, -6, 18], [182, 222, -4, 32], [182, 240, -6, 38]], VIOLET, NIGHT),
    tube([[175, 136, -6, 11], [178, 158, -4, 11.5], [181, 176, 0, 13], [182, 196, -2, 17]], SKIN, SKIN),
    tube([[146, 200, 4, 10.5], SHOULDERS[0], [181, 186, 2, 13], SHOULDERS[1], [218, 200, 0, 10.5]], SKIN, SKIN, { blend: 8 }),
    tube([[170, 212, 2, 13], [182, 214, 2, 14], [194, 212, 2, 13]], VIOLET, VIOLET, { blend: 3 }),
    // pearls along her neckline
    ...[[166, 200], [173.5, 203], [190.5, 203], [198, 200]].map(([x, y]) => ball(x, y, 24, 4.4, ICE, { glow: 0.3 })),
    ball(182, 205, 27, 7, CORAL, { gloss: 1.6 }),
  ],
  armFar: limb(1, [SHOULDERS[1], [230, 210, 2, 8.8], [254, 213, 4, 7], [273, 201, 6, 4.6]], [275, 198, 7], [-1.9, -1.4, -0.9, -0.3], [16, 21, 21, 16]),
  head: [
    ...SKULL, SCALP,
    ...eye(136, 120, 33, 16, { iris: '#14d4ff', ring: '#5b35c8', look: [-0.34, 0.16] }),
    ...eye(178, 120, 38, 19, { iris: '#14d4ff', ring: '#5b35c8', look: [-0.34, 0.16] }),
    NOSE,
    // a smile of one who knows
    tube([[132, 149, 30, 2], [144, 156, 38, 5.4], [160, 156, 40, 5.4], [182, 143, 34, 1.4]], LIP, LIP, { blend: 1 }),
    tube([[142, 155, 44, 3.4], [143, 166, 44, 0.6]], '#ffffff'), tube([[163, 155, 46, 3.6], [165, 167, 46, 0.6]], '#ffffff'),
  ],
  // the face of one who has been hit, and did not know that this could be
  gasp: [
    ...SKULL, JAW, SCALP,
    ...WIDE.flatMap(([x, y, z, r, side]) => [
      ball(x + side * r * 0.12, y - r * 0.62, 0, r * 0.92, '#9a62ff', { paint: true, soft: 2 }),
      ...eye(x, y, z, r, { iris: '#14d4ff', ring: '#5b35c8', size: 0.42, look: [-0.1, 0.05] }),
      arch(x, y, z, r, side, [[-0.92, -0.38, 0.5, 0.06], [-0.54, -0.86, 0.6, 0.12], [0.04, -1.04, 0.6, 0.15], [0.6, -0.86, 0.56, 0.16], [0.98, -0.4, 0.4, 0.13], [1.42, -0.66, 0.3, 0.03]]),
      arch(x, y, z, r, side, [[-0.72, -1.4, 0.5, 0.07], [0, -1.64, 0.5, 0.17], [0.6, -1.54, 0.4, 0.15], [1.12, -1.12, 0.2, 0.05]]),
    ]),
    tube(on(low, [[158, 127, 4], [155, 133, 5]], -0.1), SKIN, SKIN, { blend: 6 }),
    tube(on(low, [[158, 152, 15], [159, 157, 15]], -0.15), LIP, LIP, { flat: 0.5 }),
    tube([[158, 153, 0, 8.8], [159, 158, 0, 8.8]], '#4a0a3c', '#4a0a3c', { dig: 14, gloss: 0.2 }),
    ...[153, 163.5].map((x) => tube([[x, 147, 50, 2.9], [x + 0.4, 157, 50, 0.6]], '#ffffff')),
  ],
  lid: [],
  // above the sum: she knows how to lose
  glad: [
    ...SKULL, CHEEKS, SCALP,
    ...beamingEye(merry, [141, 121, 33, 15], -1, { lashes: NIGHT, shadow: '#9a62ff', point: 0.4 }), ...beamingEye(merry, [179, 120, 38, 18], 1, { lashes: NIGHT, shadow: '#9a62ff', point: 0.4 }),
    NOSE,
    tube([[131, 144, 34, 2], [142, 152, 38, 8], [157, 156, 40, 11], [172, 150, 38, 8], [186, 137, 32, 2]], LIP, LIP, { flat: 0.6 }),
    tube([[137, 147, 0, 1], [145, 152, 0, 5], [157, 155.5, 0, 7.6], [170, 150, 0, 5], [180, 142, 0, 1]], '#4a0a3c', '#4a0a3c', { paint: true, gloss: 0.2 }),
    ball(158, 161, 0, 5, '#ff5f8c', { paint: true, soft: 2 }),
    ...[[146, 147], [166, 146]].map(([x, y]) => tube([[x, y, 50, 3.2], [x + 0.6, y + 10, 50, 0.6]], '#ffffff')),
  ],
  hair: [
    tube([[168, 80, 40, 8], [150, 88, 42, 10], [134, 98, 30, 7], [124, 108, 18, 2]], '#4b1fc0', '#8a4dff', { blend: 3 }),
    tube([[168, 80, 40, 8], [196, 88, 40, 12], [218, 112, 24, 11], [222, 144, 16, 10], [212, 172, 18, 8], [224, 190, 20, 1.5]], '#4b1fc0', '#b07bff', { blend: 3 }),
    tube([[196, 80, 30, 10], [226, 104, 14, 11], [236, 140, 8, 10], [228, 166, 10, 8], [242, 184, 12, 1.5]], '#3a1d9f', '#8a4dff', { blend: 3 }),
  ],
  crown: [
    ...twig(218, 92, -4, -0.72, 50, 8, [[0.45, 0.1, 20], [0.55, -1.5, 20]]),
    ...twig(200, 80, 6, -1.12, 60, 9, [[0.35, -0.3, 24], [0.6, -1.8, 24]]),
    ...twig(140, 84, 10, -2.25, 50, 8, [[0.45, -3.1, 20], [0.55, -1.5, 20]]),
    ...twig(152, 76, 16, -1.92, 54, 9, [[0.4, -2.7, 22], [0.62, -1.2, 20]]),
    ...twig(177, 74, 22, -1.52, 58, 11, [[0.36, -2.3, 28], [0.54, -0.75, 28]]),
    tube([[130, 94, 24, 5], [146, 82, 40, 7], [176, 76, 46, 8], [206, 84, 36, 7], [224, 102, 14, 5]], CORAL, CORAL, { blend: 6 }),
    ball(164, 79, 54, 8, ICE, { glow: 0.4 }),
  ],
  halo: [{ halo: [39, 98, 64], colour: '#8ffaff', strength: 0.95 }],
  armNear: limb(-1, [SHOULDERS[0], [132, 211, 14, 9], [106, 211, 18, 7.4], [87, 191, 20, 5]], [84, 184, 8.5], [-2.9, -2.4, -1.95, -1.4], [24, 30, 30, 22]),
  lure: [
    tube([[164, 68, 40, 6], [128, 24, 40, 5], [78, 30, 40, 4.2], [60, 84, 40, 3.4]], NIGHT, LIGHT),
    ...lamp(58, 108, 40, 23, ['#4fe6ff', '#86f4ff', '#c4fbff', '#ffffff']),
  ],
  tentacles: [
    ...arm(158, 240, 2.8, 156, 20, -0.9, -19, 1, 4),
    ...arm(206, 240, 0.34, 156, 20, 0.9, 19, -1, 4),
    ...arm(172, 244, 2.05, 112, 19, 0.5, 17, -1, 12),
    ...arm(192, 244, 1.09, 112, 19, -0.5, -17, 1, 12),
  ],
};
const large = (lumps) => turned(lumps, 178, 168, 0, 1.16);
for (const name of ['hood', 'head', 'gasp', 'glad', 'hair', 'crown', 'lure']) parts[name] = large(parts[name]);
parts.lid = lids(parts.head, '#9a62ff', NIGHT);
parts.head.push(...large([...lid(136, 120, 32, 16, '#9a62ff', 0.36, -0.12, NIGHT, -1), ...lid(178, 120, 38, 19, '#9a62ff', 0.36, 0.12, NIGHT)]));
export const size = [364, 364];
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { tentaclesFar: [182, 236, 'body'], hood: [184, 162, 'head'], armFar: [210, 195, 'body'], body: [182, 236], head: [182, 162, 'body'], gasp: [182, 162, 'head'], hair: [186, 72, 'head'], lid: [182, 162, 'head'], glad: [182, 162, 'head'], crown: [182, 70, 'head'], halo: [39, 98, 'lure'], armNear: [154, 195, 'body'], lure: [162, 52, 'head'], tentacles: [182, 242, 'body'] } }, 26, 26);
/** Right, down, degrees clockwise and size of each layer at the end of a movement; and how many degrees her arms arch. */
export const poses = {
  // she beckons
  swim: { tentaclesFar: [0, 0, -11], tentacles: [0, 0, 9], hair: [0, 0, -4], hood: [0, 0, 0, 1.04], head: [0, 0, 4], lure: [0, 0, 11], halo: [0, 0, 0, 1.1], armNear: [0, 0, -4, 1, 34], armFar: [0, 0, -4, 1, -14] },
  hit: { head: [0, 0, 6], hair: [0, -12], hood: [0, 0, 0, 1.08], halo: [0, 0, 0, 0.6], lure: [0, 0, -8], armNear: [0, 0, -10, 1, 40], armFar: [0, 0, 10, 1, -40] },
  // her lure is a whip
  raise: { head: [0, 0, 7], body: [0, 0, 4], lure: [0, 0, 62], armNear: [0, 0, 16, 1, 16], armFar: [0, 0, 6, 1, 40], tentacles: [0, 0, 0, 0.9], tentaclesFar: [0, 0, 0, 0.9] },
  strike: { head: [-6, 4, -10], body: [0, 0, -7], hood: [0, 0, 0, 1.1], lure: [0, 0, -34], halo: [0, 0, 0, 1.5], armNear: [0, 0, -4, 1, -42], armFar: [0, 0, -8, 1, -40], tentacles: [0, 0, 0, 1.16], tentaclesFar: [0, 0, 14, 1.2] },
  // what has been won is hers to give
  win: { head: [0, -4, -4], hood: [0, 0, 0, 1.1], armNear: [0, 0, 8, 1.1, 12], armFar: [0, 0, -10, 1.1, -12], lure: [0, 0, 24], halo: [0, 0, 0, 0.3], tentacles: [0, -6, 0, 0.88] },
  die: { head: [2, -13, -5], hair: [0, -12], hood: [0, 0, 0, 1.12], crown: [10, -26, 22], lure: [0, 0, 46], halo: [0, 0, 0, 0.4], armNear: [0, 0, -10, 1, 70], armFar: [0, 0, 10, 1, -60], tentacles: [0, 0, 0, 1.16], tentaclesFar: [0, 0, 0, 1.24] },
};
