// The thunder dragon: rides its own cloud through the sea, wears lightning for horns, and strikes with its tail.

import { laughing } from '../shapes/dragon.mjs';
import { bolt, puff } from '../shapes/storm.mjs';
import { along, ball, eye, flame, ground, moved, swimmer, tube, turned } from '../shapes.mjs';

const SKIN = '#7c3cf4', LIGHT = '#b68aff', BELLY = '#fff6c4', MANE = '#18c8ff', FOAM = '#b4f4ff', CLOUD = '#8fa4ea', PUFF = '#f2f8ff', FANG = '#fffaf0';

const neck = [[96, 92, 14, 24], [146, 84, 10, 24], [168, 122, 6, 27], [146, 176, 0, 28]];
const tail = [[176, 186, -30, 26], [216, 172, -30, 20], [230, 134, -28, 14], [214, 104, -26, 8]];
/** Plates down the throat. */
const plates = [...along(neck, 1)];
const plate = (t) => {
  const i = Math.max(1, Math.round(t * (plates.length - 1))), [[x0, y0], [x, y, z, r]] = [plates[i - 1], plates[i]];
  const d = Math.hypot(x - x0, y - y0) || 1, [dx, dy] = [(x - x0) / d, (y - y0) / d];
  const at = (side, w) => [x - dy * r * side, y + dx * r * side, z + r * Math.sqrt(1 - side * side) - w * 0.42, w];
  return tube([at(0.3, 4), at(0.6, 8), at(0.9, 7)], BELLY, BELLY, { flat: 0.62 });
};
const flash = (points, r, z) => bolt(points, r, z, 0.12);
const fin = (x, y, angle, long, r, z = 0) => tube(flame(x, y, angle, long, 0.5, r, z), MANE, FOAM, { blend: 2 });

const skull = [ball(96, 78, 40, 42, SKIN), tube([[80, 96, 44, 32], [44, 104, 46, 25]], SKIN, SKIN, { blend: 16 }), ball(30, 92, 52, 13, SKIN, { blend: 8 })];
const high = ground(skull);
const head = [
  ...flash([[104, 50], [108, 20], [126, 26], [134, -18]], 13, 10),
  ...[[-0.5, 54], [0.5, 46], [0, 64]].map(([a, long]) => fin(120, 92 + a * 26, a, long, 15, 24)),
  ...skull,
  ...laughing({ skin: SKIN, light: LIGHT, mouth: '#3a0a60', tongue: '#ff7ac0', ink: '#2c0c6c' }),
  ...[40, 80].map((x) => tube([[x, 112, 64, 5], [x, 126, 65, 0.6]], FANG, '#ffffff')),
  ball(24, 90, 0, 3.6, '#2c0c6c', { paint: true, gloss: 0 }),
  ...eye(53, 64, high(53, 64) - 16, 19, { iris: '#ff9a0c', look: [-0.1, 0.08], size: 0.68 }),
  ...eye(92, 66, high(92, 66) - 10, 25, { iris: '#ff9a0c', look: [-0.24, 0.08], size: 0.68 }),
  ...flash([[126, 58], [150, 28], [162, 44], [198, -4]], 16, 52),
];
/** A paw that holds on to the cloud. */
const paw = (x, y) => [
  tube([[x + 26, y - 16, 34, 13], [x, y, 44, 12]], SKIN, SKIN, { blend: 4 }),
  ...[-9, 0, 9].map((dx) => tube([[x + dx - 2, y + 4, 50, 6], [x + dx - 5, y + 15, 50, 3]], SKIN, LIGHT, { blend: 2 })),
];

const cloud = [
  ...[[58, 192, 0, 22], [92, 206, 0, 25], [132, 212, 4, 27], [172, 206, 0, 26], [206, 192, -6, 22], [228, 180, -12, 14]].map((it) => puff(...it, CLOUD)),
  ...[[76, 184, 20, 19], [104, 194, 28, 24], [142, 198, 32, 25], [178, 190, 24, 22], [206, 180, 10, 15], [122, 182, 34, 17], [160, 180, 30, 18]].map((it) => puff(...it, PUFF)),
];
const all = [
  ...flash([[214, 108], [194, 76], [216, 80], [206, 30]], 15, -20),
  ...[[222, 160, 0.1], [232, 132, -0.3]].map(([x, y, a]) => fin(x, y, a, 30, 9, -34)),
  tube(tail, SKIN, LIGHT),
  // what falls from the cloud
  ...flash([[100, 210], [82, 232], [98, 234], [82, 260]], 12, -20), ...flash([[168, 212], [152, 234], [168, 236], [154, 262]], 12, -20),
  ...[[168, 76, -0.9, 34], [186, 108, -0.3, 36], [182, 144, 0.1, 32]].map(([x, y, a, long]) => fin(x, y, a, long, 11, -4)),
  tube(neck, SKIN, SKIN),
  ...[0.42, 0.52, 0.62, 0.72, 0.82, 0.92].map(plate),
  ...cloud,
  ...paw(112, 172),
  ...turned(head, 96, 92, -3, 0.9),
];
export const layers = () => swimmer(moved(turned(all, 128, 128, 0, 0.91), -6, 3), {}, LIGHT, { stares: 1.24 });
