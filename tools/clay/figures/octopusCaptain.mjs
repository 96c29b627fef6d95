// The octopus captain: he has eight hands on the wheel, and no idea where he is going.
import { ball, eye, fine, lid, lids, shifted, struck, tentacle, tube, wind } from '../shapes.mjs';

const RED = '#f02c34', ROSE = '#ff7a5a', DARK = '#a80f3a', CREAM = '#ffe0c0', NAVY = '#1b2a8c', GOLD = '#ffc21e', PALE = '#ffef9a', WHITE = '#fffaf0', WOOD = '#b8561c', WOOD2 = '#e88c3a', INK = '#4a0a2c';
const arm = (x, y, angle, long, r, a, b, side, z, far, power = 3) =>
  tentacle(wind(x, y, angle, long, r, (t) => a + b * t ** power, { z, rise: 8, end: 0.18, steps: 20, fat: 0.85 }), far ? DARK : RED, far ? '#d8284a' : ROSE, far ? '#f08a7a' : CREAM, side, 0.5);
const HELM = [112, 238];
const round = (n, r, z, thick, from = 0) => Array.from({ length: n + 1 }, (_, i) => { const a = from + (i * Math.PI * 2) / n; return [HELM[0] + Math.cos(a) * r, HELM[1] + Math.sin(a) * r, z, thick]; });
/** Place and size of each eye. */
const EYES = [[136, 138, 42, 19], [186, 138, 48, 23]];
const BODY = [
  tube([[222, 108, -14, 68], [200, 150, -2, 57], [188, 198, -4, 44]], RED, RED),
  tube([[176, 160, 10, 46], [160, 176, 14, 32]], RED, RED, { blend: 16 }),
  ...[[262, 118, 12], [274, 142, 7], [250, 148, 9], [238, 168, 6]].map(([x, y, r]) => ball(x, y, 60, r, '#ff6a5a', { paint: true })),
];
const parts = {
  tentaclesFar: [
    ...arm(160, 222, 2.8, 150, 19, 0.8, 15, 1, -40, true),
    ...arm(226, 222, 0.3, 150, 19, -0.8, -15, -1, -40, true),
    ...arm(190, 230, 1.4, 110, 19, 0.6, -14, 1, -40, true),
  ],
  head: [...BODY, ...EYES.flatMap((it) => eye(...it, { iris: '#ff9a10', ring: DARK }))],
  gasp: [],
  eyelids: [...lid(...EYES[0], ROSE, 0.28, -0.1), ...lid(...EYES[1], ROSE, 0.28, 0.16)],
  lid: [],
  // he has found the treasure: nobody is more surprised than he is
  glad: [
    ...BODY,
    ...EYES.flatMap(([x, y, z, r]) => [
      ball(x, y, z, r * 1.08, ROSE, { flat: 0.82 }),
      tube([[-0.78, 0.34, 0.72], [-0.42, -0.24, 0.94], [0, -0.46, 1], [0.42, -0.24, 0.94], [0.78, 0.34, 0.72]].map(([a, b, c]) => [x + a * r, y + b * r, z + c * r, r * 0.17]), INK, INK),
    ]),
    // below the moustache, which he lifts
    tube([[144, 196, 0, 22], [166, 197, 0, 22]], INK, INK, { dig: 14, gloss: 0.3 }),
    tube([[150, 209, 22, 8], [164, 209, 22, 9]], '#ff7a8c', '#ff7a8c', { flat: 0.5 }),
  ],
  beard: [
    // a white moustache, and brows of the same
    tube([[152, 180, 46, 9], [130, 186, 44, 10], [106, 180, 36, 7], [92, 164, 30, 1.5]], '#e4ddf4', WHITE),
    tube([[164, 182, 48, 9], [194, 192, 46, 11], [224, 184, 38, 8], [242, 164, 30, 1.5]], '#e4ddf4', WHITE),
    tube([[154, 172, 56, 10], [130, 175, 52, 11], [104, 164, 42, 7], [90, 146, 36, 1.5]], WHITE, WHITE),
    tube([[162, 173, 58, 10], [192, 180, 56, 12.5], [224, 168, 46, 8], [240, 146, 38, 1.5]], WHITE, WHITE),
    tube([[118, 116, 50, 3], [134, 108, 56, 6.5], [154, 114, 54, 3]], WHITE, WHITE),
    tube([[166, 110, 60, 3.4], [188, 102, 62, 7.5], [214, 112, 54, 3]], WHITE, WHITE),
  ],
  hat: [
    tube([[108, 96, 4, 10], [140, 76, 20, 26], [192, 58, 30, 38], [246, 70, 20, 26], [286, 88, 4, 10]], NAVY, NAVY, { flat: 0.8 }),
    tube([[98, 92, 20, 6], [130, 52, 30, 6], [190, 22, 36, 6.4], [254, 46, 30, 6], [296, 84, 20, 6]], GOLD, PALE, { blend: 2 }),
    tube([[98, 92, 30, 6], [140, 98, 50, 7], [192, 92, 60, 7.4], [246, 92, 50, 7], [296, 84, 30, 6]], GOLD, PALE, { blend: 2 }),
    // the badge: an anchor
    tube([[186, 44, 66, 4], [186, 74, 68, 4]], GOLD, GOLD), tube([[168, 62, 64, 2.5], [174, 74, 66, 4], [186, 79, 68, 4.4], [198, 74, 66, 4], [204, 62, 64, 2.5]], GOLD, GOLD), tube([[177, 52, 66, 3], [195, 52, 66, 3]], GOLD, GOLD), ball(186, 41, 66, 6, GOLD),
  ],
  tentacles: [
    ...arm(170, 226, 1.9, 120, 20, -0.4, 16, -1, 0),
    ...arm(214, 226, 0.9, 140, 20, 0.4, -16, 1, 0),
    ...arm(232, 214, 0.2, 130, 20, 1.2, 13, -1, 0),
  ],
  wheel: [
    ...[0, 1, 2, 3].flatMap((i) => { const a = (i * Math.PI) / 4 + 0.2, [c, s] = [Math.cos(a), Math.sin(a)]; return [tube([[HELM[0] - c * 64, HELM[1] - s * 64, 20, 6], [HELM[0] - c * 54, HELM[1] - s * 54, 20, 4], [HELM[0], HELM[1], 20, 4.4], [HELM[0] + c * 54, HELM[1] + s * 54, 20, 4], [HELM[0] + c * 64, HELM[1] + s * 64, 20, 6]], WOOD2, WOOD2)]; }),
    tube(round(20, 42, 20, 9), WOOD, WOOD), tube(round(20, 42, 27, 3.4), GOLD, GOLD),
    ball(...HELM, 20, 13, WOOD), ball(...HELM, 28, 8, GOLD),
  ],
  arms: [
    ...tentacle(fine([[176, 212, 20, 18], [152, 196, 28, 14], [124, 186, 32, 11], [102, 186, 34, 9], [92, 198, 34, 7.5], [100, 210, 32, 5.5], [110, 208, 30, 3]]), RED, ROSE, CREAM, 1, 0.5),
    ...tentacle(fine([[200, 222, 28, 20], [186, 254, 34, 16], [162, 280, 36, 12.5], [136, 290, 36, 9.5], [118, 284, 36, 7.5], [118, 270, 34, 5.5], [128, 268, 32, 3]]), RED, ROSE, CREAM, 1, 0.5),
  ],
};
parts.gasp = struck(parts.head);
parts.lid = lids(parts.head, ROSE);
export const size = [340, 340];
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { tentaclesFar: [190, 224, 'head'], head: [190, 208], gasp: [190, 208, 'head'], lid: [164, 138, 'head'], eyelids: [164, 138, 'head'], glad: [190, 208, 'head'], beard: [158, 174, 'head'], hat: [192, 96, 'head'], tentacles: [204, 226, 'head'], wheel: [112, 238], arms: [186, 216, 'head'] } }, -4, 2);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { wheel: [0, 0, 40], arms: [0, 0, 4], tentacles: [0, 0, 5], tentaclesFar: [0, 0, -5], hat: [0, 0, 3] },
  hit: { head: [12, 6, 12], hat: [6, -38, 18], wheel: [0, 0, -90], tentacles: [0, 0, -12], tentaclesFar: [0, 0, 12] },
  win: { head: [0, -6, 6], beard: [0, -10], hat: [0, -34, -10], wheel: [8, 34, 360], arms: [0, 14, -20] },
  die: { head: [0, 0, 14], hat: [0, -3, 6], wheel: [0, 0, -60], tentacles: [0, 0, -10] },
};
