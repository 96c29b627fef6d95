// The Thunder Cannon: a thundercloud wound up in copper; lightning stands out on both sides.

import { around, band, both, foot, lathe, METAL, mouth, X, Y } from '../shapes/greatCannons.mjs';
import { ball, eye, lids, tooth, tube } from '../shapes.mjs';

export { frames, size } from '../shapes/greatCannons.mjs';
export const hidden = ['spark'];

const VIOLET = '#6a3ae8', DARK = '#34188c', BOLT = '#ffdc1c', PALE = '#fff8a8', GOLD = '#ffb000';
const bolt = (points, z, more) => [
  { area: points, z, round: 9, sharp: true, colour: '#ff9a00', tip: BOLT, glow: 0.25, ...more },
];
const zigzag = [[150, 300], [66, 214], [108, 206], [34, 116], [76, 112], [8, 4], [134, 122], [92, 130], [156, 206], [118, 214], [176, 280]];
const low = [[140, 356], [92, 312], [104, 292], [50, 262], [62, 244], [2, 196], [84, 226], [78, 244], [124, 262], [116, 282], [160, 312]];
const puff = (list, z) => list.map(([x, y, r, dz = 0]) => ball(x, y, z + dz, r, '#d2caff', { blend: 4, gloss: 0.5, glow: 0.12 }));
const face = [
  ...both(eye(X - 31, 320, 66, 21, { iris: '#ffb800', look: [0.24, 0.14], size: 0.6 })),
  ...both([tube([[X - 66, 284, 60, 7], [X - 38, 292, 88, 13], [X - 9, 314, 94, 9]], DARK, VIOLET)]),
  // he spits lightning
  tube([[X - 34, 352, 60, 4], [X - 16, 347, 68, 9], [X + 16, 347, 68, 9], [X + 34, 352, 60, 4]], '#1c0c54', '#1c0c54', { gloss: 0.3, flat: 0.6 }),
  { area: [[X - 12, 344], [X + 18, 344], [X + 8, 364], [X + 22, 364], [X - 14, 410], [X - 4, 376], [X - 18, 376]], z: 76, round: 6, sharp: true, colour: BOLT, tip: PALE, glow: 0.4 },
  ...both([tooth(X - 24, 344, 78, 5, X - 24, 357)]),
];
export const layers = {
  base: [
    ...foot(92, [DARK, '#1c0c54', '#b0a4f0']),
    ...around(6, 79, (x, y) => ball(x, y, -8, 11, BOLT, { gloss: 2, glow: 0.2 }), Math.PI / 6),
  ],
  boltLeft: [...bolt(low, -40, { tip: '#ffb81c' }), ...bolt(zigzag, -30, { gloss: 1.4 })],
  boltRight: [],
  barrel: [
    lathe([[340, 50], [300, 54], [250, 44], [90, 32], [64, 34]], 0, GOLD, METAL),
    ...[258, 222, 187, 153, 120, 88].map((y, i) => band(y, 58 - i * 4, 14 - i * 0.6, VIOLET, '#9a74ff', { gloss: 1.8 })),
    // the cloud that it is fed from
    ...puff([[104, 318, 27], [256, 318, 27], [92, 344, 20], [268, 344, 20], [124, 352, 28, 4], [236, 352, 28, 4], [150, 366, 27, 6], [210, 366, 27, 6], [180, 368, 28, 10], [134, 302, 29, 14], [226, 302, 29, 14], [152, 330, 32, 20], [208, 330, 32, 20], [180, 320, 38, 26]], 10),
    ...face,
    ...mouth(X, 50, 40, 52, 12, '#c4b0ff', { gloss: 2, tall: 0.46, light: '#8a3cff', dark: '#180848' }),
    ...[-0.95, 0, 0.95].map((a) => ball(X + Math.sin(a) * 50, 50 + Math.cos(a) * 24, 54, 7, BOLT, { gloss: 2, glow: 0.3 })),
  ],
  lid: lids(face, '#a898ec'),
  spark: [
    { halo: [X, 48, 48], colour: '#d8b0ff', strength: 1 },
    ...[[[128, 52], [146, 66], [158, 40], [178, 60], [194, 36], [212, 58], [232, 46]], [[136, 40], [154, 26], [168, 44], [190, 22], [204, 42], [224, 34]]].map((way) => ({ way: way.flatMap(([x, y], i) => (i ? [[(x * 7 + way[i - 1][0]) / 8, (y * 7 + way[i - 1][1]) / 8, 60, 2.6], [x, y, 60, 2.8]] : [[x, y, 60, 2]])), colour: '#fffaff', glow: 1 })),
  ],
  shot: [
    { halo: [60, 56, 60], colour: '#b48aff', strength: 2.2 },
    { area: [[58, 178], [34, 128], [50, 128], [26, 70], [94, 70], [74, 114], [90, 114]], z: -10, round: 8, sharp: true, colour: '#ffc41c', tip: PALE, glow: 0.6 },
    ball(60, 54, 6, 33, '#8a4cff', { glow: 0.5, gloss: 1.6 }), ball(60, 54, 0, 28, '#f8e8ff', { paint: true, soft: 24, glow: 1 }),
    ...[0.6, 2.7, 4.8].map((a) => tube([[60 + Math.cos(a) * 12, 54 + Math.sin(a) * 12, 38, 3], [60 + Math.cos(a + 0.5) * 22, 54 + Math.sin(a + 0.5) * 22, 36, 4], [60 + Math.cos(a) * 30, 54 + Math.sin(a) * 30, 30, 3.5], [60 + Math.cos(a + 0.3) * 46, 54 + Math.sin(a + 0.3) * 46, 20, 1]], '#ffffff', PALE, { glow: 1 })),
  ],
};
layers.boltRight = both(layers.boltLeft).slice(layers.boltLeft.length);
export const joints = { base: [X, Y], barrel: [X, Y], boltLeft: [150, 280, 'barrel'], boltRight: [210, 280, 'barrel'], lid: [X, 318, 'barrel'], spark: [X, 50, 'barrel'], shot: [60, 60] };
export const poses = { idle: { boltLeft: [0, 0, -2], boltRight: [0, 0, 2] }, fire: { barrel: [0, 32], boltLeft: [0, 0, -12, 1.1], boltRight: [0, 0, 12, 1.1], spark: [] } };
