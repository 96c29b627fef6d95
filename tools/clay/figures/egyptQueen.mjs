// The Egyptian queen: white linen, lapis and gold, as fresh as four thousand years ago. Her arms are wings, and her cobra sees you first.
import { ball, beamingEye, eye, fine, ground, lids, line, mirror, on, shifted, tube } from '../shapes.mjs';

export const size = [480, 468];
const LAPIS = '#1c34d0', NIGHT = '#101c8c', GOLD = '#ffb81c', PALE = '#ffe668', LINEN = '#ffffff', FOLD = '#dff0ff', TURQ = '#10c4c0', MINT = '#84fff0', RED = '#f0283c', KOHL = '#140c44', SKIN = '#ffb878', BLUSH = '#ff6a4c', ROSE = '#ff868c', LIP = '#d8143c';
const CX = 220;
const gold = { gloss: 1.6, glow: 0.12 };

/** An arm to the right, from which feathers hang; the other one is its mirror image. */
const ARM = fine([[256, 272, 0, 13], [300, 274, 4, 12], [336, 250, 6, 11], [352, 206, 8, 10]], 40);
const wing = () => {
  const row = (count, long, r, z, colour, tip) =>
    Array.from({ length: count }, (_, k) => {
      const t = 1 - k / (count - 1);
      const [x, y] = ARM[Math.round(t * 40)];
      const angle = 1.62 - t * 2.75, far = long * (0.72 + 0.5 * t ** 0.8);
      const at = (part, fat, up) => [x + Math.cos(angle - 0.16 * part) * far * part, y + Math.sin(angle - 0.16 * part) * far * part, z + up - t * 6, r * fat];
      return tube([at(0, 0.7, 0), at(0.5, 1, 3), at(0.86, 0.94, 2), at(1, 0.6, -2)], colour, tip, { flat: 0.6 });
    });
  const [hx, hy] = ARM[40];
  return [
    ...row(8, 96, 17, -40, FOLD, LINEN),
    ...row(8, 52, 14.5, -24, LAPIS, LAPIS),
    ...row(7, 27, 11, -12, GOLD, PALE),
    tube(ARM, SKIN),
    ball(hx - 1, hy - 6, 12, 13, SKIN, { blend: 4 }),
    ...[10, 32].map((i) => tube([-1, 0, 1].map((s) => { const [a, b] = [ARM[i - 2], ARM[i + 2]], d = Math.hypot(b[0] - a[0], b[1] - a[1]); const [x, y, z, r] = ARM[i]; return [x - ((b[1] - a[1]) / d) * s * r, y + ((b[0] - a[0]) / d) * s * r, z + (s ? 2 : r), 6]; }), GOLD, PALE, gold)),
  ];
};

/** She ends like a bird: three rows of feathers spread below her hips. */
const tail = () => {
  const row = (count, spread, long, r, z, colour, tip) =>
    Array.from({ length: count }, (_, i) => {
      const side = (i / (count - 1)) * 2 - 1, angle = side * spread, far = long * (1 - 0.16 * Math.abs(side));
      const at = (part, fat, up) => [CX + side * 16 + Math.sin(angle) * far * part, 322 + Math.cos(angle) * far * part, z + up - Math.abs(side) * 10, r * fat];
      return tube([at(0, 0.7, 0), at(0.5, 1, 3), at(0.86, 0.94, 2), at(1, 0.6, -2)], colour, tip, { flat: 0.6 });
    });
  return [...row(6, 0.74, 128, 17, -30, FOLD, LINEN), ...row(7, 0.72, 92, 14.5, -16, LAPIS, LAPIS), ...row(6, 0.66, 60, 13, -4, GOLD, PALE)];
};

/** The headdress: half of its width at a height. */
const WIDE = [[46, 34], [58, 64], [84, 86], [120, 96], [160, 106], [200, 118], [232, 122]];
const hood = [...WIDE.map(([y, w]) => [CX + w, y]), [CX + 90, 264], [CX, 272], [CX - 90, 264], ...WIDE.map(([y, w]) => [CX - w, y]).reverse()];
const stripes = [74, 104, 134, 164, 194, 224].map((y) => line([[CX - 140, y + 26, 0.8], [CX - 70, y + 4], [CX, y - 6], [CX + 70, y + 4], [CX + 140, y + 26, 0.8]], GOLD, 5.6, { gloss: 1.4, glow: 0.2 }));
/** One of its ends, over a shoulder. */
const lappet = (side) => {
  const x = CX + side * 82;
  return [
    { area: [[x - 22, 196], [x + 22, 196], [x + 24 + side * 2, 246], [x + 21, 290], [x - 21, 290], [x - 24 + side * 2, 246]], z: 24, round: 18, flat: 0.8, colour: LAPIS },
    ...[214, 236, 258].map((y) => line([[x - 30, y], [x + 30, y]], GOLD, 5, { gloss: 1.4, glow: 0.2 })),
    tube([[x - 17, 287, 34, 8], [x + 17, 287, 34, 8]], GOLD, PALE, gold),
  ];
};

const skull = [ball(216, 140, 0, 66, SKIN), tube([[211, 164, 8, 54], [206, 186, 12, 36]], SKIN, SKIN, { blend: 18 })];
const high = ground(skull);
/** Her jaw when it drops. */
const jaw = tube([[213, 162, 4, 60], [207, 194, 10, 41]], SKIN, SKIN, { blend: 12 });
const low = ground([...skull, jaw]);
const DRESS = [[220, 268, -4, 38], [220, 304, -4, 34], [220, 336, -4, 37]];
const EYES = [[176, 150, 38, 24], [236, 150, 44, 29]];
const STARES = [[175, 148, 38, 28], [237, 147, 44, 33]];
/** A painted upper lid, and a line of kohl that follows the eye from corner to corner; at its outer side, it ends in a point so far away. */
const painted = ([x, y, z, r], side, point) => {
  const at = (right, down, up, thick) => [x + side * right * r, y + down * r, z + up * r, thick * r];
  return [
    ball(x, y, z + 1.5, r * 1.1, TURQ, { flat: 0.9, cut: [0, 1, y - r * 0.56] }),
    tube([at(-0.98, -0.12, 0.3, 0.05), at(-0.72, -0.5, 0.62, 0.11), at(0, -0.74, 0.8, 0.14), at(0.72, -0.5, 0.62, 0.16), at(1.02, -0.06, 0.3, 0.15), at(1 + point, -0.1, 0.1, 0.04)], KOHL),
  ];
};
const parts = {
  wingFar: wing(),
  wingNear: mirror(wing(), CX),
  tail: tail(),
  headdress: [{ area: hood, z: -34, round: 34, flat: 0.7, colour: LAPIS, tip: NIGHT }, ...stripes],
  body: [
    tube([[220, 214, -4, 20], [220, 250, -4, 24]], SKIN),
    { way: DRESS, colour: LINEN, tip: FOLD, groove: [11, 1.8], gloss: 0.5, glow: 0.15 },
    // the end of her belt
    { area: [[209, 318], [231, 318], [236, 392], [220, 404], [204, 392]], z: 34, round: 7, colour: TURQ },
    ...[338, 356, 374].map((y) => line([[208, y], [232, y]], GOLD, 3.4, { glow: 0.3 })),
    tube([[186, 306, 18, 7], [220, 316, 36, 8.5], [254, 306, 18, 7]], GOLD, PALE, gold),
    ball(220, 316, 42, 9, RED, { gloss: 2, glow: 0.2 }),
    // the broad collar
    ...[[62, 290, GOLD, PALE, 10], [53, 274, TURQ, MINT, 9], [43, 260, GOLD, PALE, 9]].map(([w, y, colour, tip, r], i) => tube([[CX - w, y - 32, 6, r * 0.9], [CX - w * 0.62, y - 9, 26 + i * 2, r], [CX, y, 36 + i * 2, r], [CX + w * 0.62, y - 9, 26 + i * 2, r], [CX + w, y - 32, 6, r * 0.9]], colour, tip, gold)),
  ],
  head: [
    ...skull,
    ball(250, 184, 0, 12, BLUSH, { paint: true, soft: 11 }), ball(163, 182, 0, 8, BLUSH, { paint: true, soft: 8 }),
    ...EYES.flatMap((it) => eye(...it, { iris: '#0cb4a4', look: [-0.2, 0.08], size: 0.7 })),
    tube(on(high, [[203, 166, 4], [198, 177, 6]], 0.2), SKIN, SKIN, { blend: 6 }),
    tube(on(high, [[182, 194, 1.4], [193, 192, 4.6], [200, 194.5, 4], [208, 192, 5], [224, 191, 1.4]]), LIP, LIP, { blend: 1 }),
    tube(on(high, [[187, 198, 2], [202, 204, 6.4], [219, 196, 2]]), RED, RED, { blend: 1 }),
    ...[[[154, 122, 3], [170, 112, 5], [192, 117, 3]], [[216, 114, 3.4], [242, 104, 6], [268, 116, 3]]].map((way) => tube(on(high, way, 0), KOHL)),
  ],
  // nobody has dared to touch her for four thousand years
  gasp: [
    ...skull,
    jaw,
    ball(250, 188, 0, 12, BLUSH, { paint: true, soft: 11 }), ball(163, 186, 0, 8, BLUSH, { paint: true, soft: 8 }),
    ...STARES.flatMap((it) => eye(...it, { iris: '#0cb4a4', look: [-0.06, 0.02], size: 0.42 })),
    ...painted(STARES[0], -1, 0.06), ...painted(STARES[1], 1, 0.3),
    tube(on(low, [[203, 166, 4], [198, 177, 6]], -0.3), SKIN, SKIN, { blend: 6 }),
    tube(on(low, [[204, 201, 15], [204, 209, 14]], 0.1), RED, RED, { flat: 0.6 }), tube([[204.5, 203.5, 0, 10], [204.5, 209, 0, 9.5]], '#4a0a2c', '#4a0a2c', { paint: true }),
    ...[[[150, 108, 3], [168, 97, 5.4], [192, 106, 3]], [[214, 102, 3.4], [240, 92, 6.4], [268, 106, 3]]].map((way) => tube(on(high, way, 0), KOHL)),
  ],
  eyelids: [...painted(EYES[0], -1, 0.1), ...painted(EYES[1], 1, 0.45)],
  lid: [],
  // it was she who won it
  glad: [
    ...skull.map((l) => ({ ...l, glow: 0.3 })),
    ...beamingEye(high, EYES[0], -1, { lashes: KOHL, shadow: TURQ, point: 0.1 }), ...beamingEye(high, EYES[1], 1, { lashes: KOHL, shadow: TURQ, point: 0.45 }),
    ball(248, 176, 0, 15, ROSE, { paint: true, soft: 14, glow: 0.6 }), ball(164, 176, 0, 11, ROSE, { paint: true, soft: 10, glow: 0.6 }),
    tube(on(high, [[203, 166, 4], [198, 177, 6]], 0.2), SKIN, SKIN, { blend: 6 }),
    tube(on(high, [[176, 189, 2.6], [187, 198, 8], [203, 202, 11], [219, 197, 8], [231, 185, 2.6]]), RED, RED, { flat: 0.6 }),
    tube([[184, 194, 0, 1.6], [191, 198, 0, 4], [203, 200.5, 0, 5.4], [216, 197, 0, 4], [224, 191, 0, 1.6]], LINEN, LINEN, { paint: true }),
    ...[[[154, 118, 3], [170, 106, 5], [192, 113, 3]], [[216, 110, 3.4], [242, 98, 6], [268, 112, 3]]].map((way) => tube(on(high, way, 0), KOHL)),
  ],
  band: [
    tube([[146, 126, 20, 8], [164, 98, 46, 10], [216, 80, 62, 12], [268, 98, 46, 10], [288, 130, 18, 8]], GOLD, PALE, gold),
    ...lappet(-1), ...lappet(1),
  ],
  cobra: [
    tube([[212, 84, 60, 10], [210, 58, 60, 23], [210, 36, 60, 15]], GOLD, PALE, { flat: 0.5, ...gold }),
    tube([[212, 86, 74, 9], [210, 62, 74, 9], [208, 38, 76, 11]], TURQ, MINT),
    tube([[208, 32, 82, 14], [192, 36, 84, 10]], TURQ, MINT, { blend: 4 }),
    ...eye(198, 24, 88, 8, { iris: RED, size: 0.7 }), ...eye(216, 24, 88, 9, { iris: RED, size: 0.7 }),
    tube([[184, 40, 86, 2.6], [172, 46, 86, 2], [162, 42, 86, 0.8]], RED, RED),
  ],
};
parts.lid = lids(parts.head, SKIN, KOHL, TURQ);
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { wingFar: [262, 270, 'body'], wingNear: [178, 270, 'body'], tail: [220, 322, 'body'], headdress: [220, 230, 'head'], body: [220, 262], head: [218, 222, 'body'], gasp: [218, 222, 'head'], lid: [218, 222, 'head'], eyelids: [218, 222, 'head'], glad: [218, 222, 'head'], band: [220, 222, 'head'], cobra: [212, 84, 'head'] } }, 20, -4);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, -7, 2], tail: [0, 2, -7], wingFar: [0, -2, 15], wingNear: [0, -2, -15], head: [0, -2, 3], cobra: [0, 0, 10] },
  hit: { body: [6, 0, 5], tail: [0, 0, 12], cobra: [0, 0, -22], head: [0, 0, 7], wingFar: [6, -4, -20], wingNear: [-6, -4, 20] },
  win: { body: [0, -12], tail: [0, 0, 0, 1.1], wingFar: [0, -6, -24], wingNear: [0, -6, 24], head: [0, -6, -5], cobra: [0, -6, -14] },
  die: { wingFar: [22, -8, -24, 1.2], wingNear: [-22, -8, 24, 1.2], tail: [0, 0, 0, 1.16], head: [0, -6, -6], cobra: [0, -8, 16, 1.12] },
};
