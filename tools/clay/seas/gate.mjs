// The gate of a palace: two roofs with lifted corners over four columns.
import { mix, ring, tube } from '../shapes.mjs';
export const size = [560, 480];
export const foot = [280, 456];
const RED = '#8c6478';
const PALE = '#b48c98';
const TILE = '#64788e';
const LIGHT = '#a2b6c2';
const STONE = '#8e90a4';
/** A roof from its ridge to its eaves; x from the middle. */
const roof = (ridgeY, ridge, eaveY, eave, lift, z) => {
  const end = (t) => [280 + t * eave, eaveY - lift * Math.abs(t) ** 3.2];
  const start = (t) => [280 + t * ridge, ridgeY + 3 * (1 - Math.abs(t))];
  const rows = Math.round(eave / 9.5);
  const curve = (from, to, r, up = 0) => Array.from({ length: 15 }, (_, i) => { const [x, y] = (from ? start : end)(-1 + (i / 14) * 2); return [x, y - up, to, r]; });
  return [
    { area: [...Array.from({ length: 13 }, (_, i) => start(-1 + i / 6)), ...Array.from({ length: 25 }, (_, i) => end(1 - i / 12))], z: z - 8, round: 6, colour: mix(TILE, '#3a4468', 0.4), sharp: true },
    ...Array.from({ length: rows + 1 }, (_, i) => {
      const t = -1 + (i / rows) * 2;
      const [[x0, y0], [x1, y1]] = [start(t), end(t)];
      return tube([[x0, y0, z - 6, 5], [x0 + (x1 - x0) * 0.42, y0 + (y1 - y0) * 0.56, z - 2, 5.6], [x1, y1, z + 4, 6.6]], mix(TILE, LIGHT, 0.2), mix(TILE, LIGHT, 0.75), { flat: 0.8 });
    }),
    tube(curve(false, z - 2, 5, -7), RED, PALE),
    tube(curve(true, z + 6, 9, 2), mix(TILE, LIGHT, 0.4), LIGHT),
    ...[-1, 1].flatMap((side) => {
      const [[x0, y0], [x1, y1]] = [start(side), end(side)];
      return [
        tube([[x0, y0, z + 6, 8], [x0 + (x1 - x0) * 0.45, y0 + (y1 - y0) * 0.62, z + 8, 7], [x1, y1 - 3, z + 10, 7], [x1 + side * 15, y1 - 18, z + 10, 4.5], [x1 + side * 19, y1 - 32, z + 10, 1.5]], TILE, LIGHT),
        tube([[x0, y0 - 2, z + 8, 9], [x0 + side * 9, y0 - 16, z + 8, 8], [x0 + side * 2, y0 - 30, z + 8, 4.5], [x0 - side * 8, y0 - 28, z + 8, 2]], mix(TILE, LIGHT, 0.5), LIGHT),
      ];
    }),
  ];
};
const column = (x, top, r) => [
  tube([[x, top, 0, r], [x, 300, 0, r * 1.04], [x, 424, 0, r]], PALE, RED),
  tube([[x - r * 0.7, 424, 4, r * 0.62], [x + r * 0.7, 424, 4, r * 0.62]], STONE),
  { way: ring(x, top + 20, r * 0.6, r * 0.9, 2.6, 0.3), colour: '#c8b08c' },
];
const beam = (x0, x1, y, r, z, a = RED, b = PALE) => tube([[x0, y, z, r], [x1, y, z, r]], a, b, { flat: 0.8 });
export const lumps = [
  // walls between the outer columns, the middle stays open
  ...[[108, 196], [364, 452]].map(([a, b]) => ({ area: [[a, 224], [b, 224], [b, 428], [a, 428]], z: -26, round: 5, sharp: true, colour: '#6e6480', tip: '#84789a' })),
  ...[[118, 186], [374, 442]].flatMap(([a, b]) => [0, 1, 2, 3].map((i) => tube([[a + ((b - a) * i) / 3, 250, -20, 2.6], [a + ((b - a) * i) / 3, 350, -20, 2.6]], '#94889e'))),
  ...[[118, 186], [374, 442]].flatMap(([a, b]) => [250, 284, 318, 350].map((y) => tube([[a, y, -20, 2.6], [b, y, -20, 2.6]], '#94889e'))),
  // the room under the upper roof
  { area: [[180, 110], [380, 110], [380, 160], [180, 160]], z: -14, round: 5, sharp: true, colour: '#6e5a76' },
  ...[186, 234, 280, 326, 374].map((x) => tube([[x, 108, -6, 7], [x, 160, -6, 7]], PALE, RED)),
  ...[104, 202, 358, 456].flatMap((x) => column(x, 206, 13)),
  beam(92, 468, 214, 8, 8), beam(92, 468, 238, 6, 2, PALE, RED),
  ...[-1, 1].map((s) => tube([[280 + s * 66, 244, 4, 6], [280 + s * 40, 250, 4, 5], [280 + s * 20, 246, 4, 3]], PALE, RED)),
  ...roof(146, 118, 204, 226, 30, 16),
  ...roof(52, 76, 112, 142, 24, 16),
  { way: [[280, 30, 20, 13]], colour: '#e8dcc8', tip: '#ffffff' },
  tube([[262, 48, 18, 9], [298, 48, 18, 9]], LIGHT),
  // steps
  beam(70, 490, 438, 11, 10, STONE, '#b2b6c6'), beam(48, 512, 458, 12, 16, STONE, '#b2b6c6'),
];
