// The catch-all: he is all mouth, and has never let go of anything. Whoever swims in his bubble is the one whose like he takes along.
import { ball, eye, fin, lids, ring, shifted, squeezedEye, tooth, tube, turned } from '../shapes.mjs';

const SKIN = '#ff9a00', BELLY = '#ffe88a', FIN = '#e8184c', TIP = '#ff7a3c', LIP = '#f0243c', LID = '#ffb02a', INK = '#4c0a4c', IRIS = '#7a28e0';
const [X, Y] = [128, 134];
const EYES = [[78, 40, 70, 33], [158, 34, 74, 39]];
const parts = {
  tail: fin(214, 120, -50, [[248, 56], [260, 94], [252, 134]], 17, FIN, TIP),
  comb: fin(124, 40, -40, [[88, 8], [118, -2], [150, 4]], 15, FIN, TIP),
  body: [
    ball(X, Y, 0, 112, SKIN),
    tube([[66, 200, 20, 46], [X, 222, 30, 44], [190, 200, 20, 46]], BELLY, BELLY, { paint: true, soft: 22 }),
    // the mouth, and the bubble in it
    { way: [[X, Y, 0, 87]], colour: INK, dig: 70, gloss: 0.2 },
    ball(X, Y, 0, 74, '#3cb4f8', { paint: true, soft: 4, glow: 0.8, gloss: 0.2 }),
    ball(X + 6, Y + 8, 0, 64, '#b4f6ff', { paint: true, soft: 44, glow: 0.9, gloss: 0.2 }),
  ],
  lips: [
    ...[[-42, 14], [-15, 17], [15, 17], [42, 14]].map(([dx, r]) => tooth(X + dx, Y - 74 + dx * dx * 0.008, 62, r, X + dx * 0.9, Y - 50 + dx * dx * 0.006)),
    ...[[-30, 12], [30, 12]].map(([dx, r]) => tooth(X + dx, Y + 76, 62, r, X + dx * 0.9, Y + 56)),
    { way: ring(X, Y, 70, 84, 11), colour: LIP, gloss: 1.6 },
  ],
  finLeft: fin(20, 154, 40, [[-2, 126], [-6, 160], [6, 190]], 14, FIN, TIP),
  finRight: fin(236, 166, 40, [[258, 146], [260, 180], [244, 204]], 14, FIN, TIP),
  eyes: EYES.flatMap((it, i) => eye(...it, { iris: IRIS, look: [i ? -0.12 : 0.06, 0.26], size: 0.6, ring: SKIN })),
  lid: [],
  // somebody has caught him, of all fish: his eyes pop out, and his brows fly up
  startled: EYES.flatMap(([x, y, z, r], i) => {
    const side = i ? -r : r;
    const brow = [[-0.95, -1.08, 0.4], [-0.2, -1.42, 0.5], [0.62, -1.66, 0.4]].map(([a, b, c]) => [x + a * side, y + b * r, z + c * r, r * 0.17]);
    return [...eye(x - side * 0.06, y - 2, z, r * 1.24, { iris: IRIS, look: [0, 0.02], size: 0.27, ring: SKIN }), tube(brow, INK, INK)];
  }),
  // he laughs: ^ ^
  laughing: EYES.flatMap(([x, y, z, r]) => {
    const smile = [[-0.62, 0.3, 0.72], [-0.36, -0.22, 0.9], [0, -0.42, 0.94], [0.36, -0.22, 0.9], [0.62, 0.3, 0.72]].map(([a, b, c]) => [x + a * r, y + b * r, z + c * r, r * 0.14]);
    return [ball(x, y, z, r * 1.12, LID, { flat: 0.82, gloss: 0.7 }), tube(smile, INK, INK)];
  }),
  // squeezed shut: > <
  squeezed: EYES.flatMap((it, i) => squeezedEye(it, i ? -1 : 1, LID, INK)),
};
parts.lid = lids(parts.eyes, LID);
for (const name in parts) parts[name] = turned(parts[name], 128, 128, 0, 0.89);
export const size = [300, 300];
export const hidden = ['startled', 'laughing', 'squeezed'];
/** Whoever swims in his mouth is in his middle. */
export const outline = { width: 256, middle: [150, 155] };
/** Where each layer turns, and what it hangs on. */
export const { layers, joints } = shifted({ layers: parts, joints: { tail: [204, 121, 'body'], comb: [124, 50, 'body'], body: [128, 133], lips: [128, 133, 'body'], finLeft: [34, 151, 'body'], finRight: [222, 162, 'body'], eyes: [118, 60, 'body'], lid: [118, 60, 'eyes'], startled: [118, 60, 'eyes'], laughing: [118, 60, 'eyes'], squeezed: [118, 60, 'eyes'] } }, 22, 22);
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { tail: [0, 0, 9], comb: [0, 0, 4], lips: [0, 0, 0, 1.02], finLeft: [0, 0, 16], finRight: [0, 0, -16], eyes: [0, 2] },
  hit: { lips: [0, 0, 0, 0.92], eyes: [0, 9, -4], finLeft: [0, 0, -30], finRight: [0, 0, 30], tail: [0, 0, -14] },
  win: { lips: [0, 0, 0, 1.07], eyes: [0, -6, 7], comb: [0, -3, 0, 1.1], finLeft: [0, -8, 44], finRight: [0, -8, -44] },
  die: { lips: [0, 0, 0, 1.06], eyes: [0, -6, 0, 1.08], comb: [0, -4, 0, 1.15], finLeft: [0, -4, 38], finRight: [0, -4, -38] },
  gulp: { lips: [0, 0, 0, 0.86], eyes: [0, 14], finLeft: [0, 4, -50], finRight: [0, 4, 50] },
};
