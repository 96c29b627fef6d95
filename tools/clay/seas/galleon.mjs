// A galleon that broke on the rocks, with light still in her cabin.
import { block, dice } from '../shapes/landscapes.mjs';
import { mix, tube, turned } from '../shapes.mjs';

export const size = [640, 500];
export const foot = [320, 452];
export const quality = 66;
const next = dice(4);
const WOOD = '#80685c';
const PALE = '#b89c84';
const DARK = '#332a3c';
const SAIL = '#cfc6c0';
/** Along her side, from the stern to the bow: 0 is the rail, 1 the keel. */
const strake = (t, r) => [
  [88 + t * 70, 236 + t * 150, -22, r * 0.9],
  [196 + t * 24, 276 + t * 132, 8, r],
  [320, 288 + t * 128, 18, r],
  [440 - t * 24, 270 + t * 138, 8, r],
  [556 - t * 90, 226 + t * 170, -18, r * 0.8],
];
const hull = [
  { area: [[92, 230], [200, 268], [320, 280], [440, 262], [552, 222], [470, 396], [320, 420], [170, 392]], z: -50, round: 8, colour: DARK, gloss: 0 },
  ...[0.94, 0.8, 0.66, 0.52, 0.38, 0.24, 0.1].map((t, i) =>
    tube(strake(t, 15), mix(DARK, WOOD, 0.5 + i * 0.08), mix(WOOD, PALE, 0.1 + i * 0.09), { groove: [4, 1.6], flat: 0.75 }),
  ),
  tube(strake(0, 9), PALE, mix(PALE, '#ffffff', 0.2)),
  tube(strake(0.45, 5), PALE, PALE, { flat: 0.8, blend: 1 }),
  // gun ports, the lids of some torn off
  ...[[198, 318], [258, 330], [320, 333], [382, 327], [442, 314]].flatMap(([x, y], i) => [
    { area: [[x - 13, y - 12], [x + 13, y - 12], [x + 13, y + 12], [x - 13, y + 12]], sharp: true, paint: true, colour: DARK, gloss: 0 },
    ...(i % 3 === 1 ? [] : [tube([[x - 13, y - 18, 34, 5], [x + 13, y - 18, 34, 5]], PALE, WOOD)]),
  ]),
  // where the rocks went in
  { area: [[470, 322], [500, 296], [520, 316], [508, 350], [478, 376], [456, 356]], paint: true, colour: DARK, gloss: 0 },
  tube([[462, 330, 8, 5], [496, 338, 12, 4]], PALE, WOOD),
  tube([[470, 362, 8, 5], [510, 346, 12, 3]], WOOD, PALE),
];
const castle = [
  block(70, 142, 202, 262, -26, WOOD, { round: 7 }),
  ...Array.from({ length: 6 }, (_, i) => tube([[70, 152 + i * 20, -16, 10], [136, 156 + i * 20, -8, 11], [204, 166 + i * 18, -12, 10]], mix(WOOD, DARK, next() * 0.3), mix(WOOD, PALE, 0.4), { flat: 0.5, groove: [3, 1] })),
  tube([[58, 132, -2, 9], [136, 140, 4, 9], [214, 154, 0, 9]], PALE),
  ...[62, 100, 138, 176, 210].map((x, i) => tube([[x, 106 + i * 5, -4, 5], [x, 140 + i * 4, -4, 5]], PALE)),
  tube([[56, 104, -2, 6], [136, 114, 0, 6], [216, 128, 0, 6]], PALE),
  ...[98, 136, 174].flatMap((x, i) => [
    { area: [[x - 12, 212 + i * 4], [x - 12, 184 + i * 4], [x, 174 + i * 4], [x + 12, 184 + i * 4], [x + 12, 212 + i * 4]], paint: true, colour: '#ffd890', glow: 0.8, soft: 2 },
    tube([[x, 176 + i * 4, 8, 2.4], [x, 212 + i * 4, 8, 2.4]], DARK),
  ]),
];
const rigging = [
  tube([[300, 300, -30, 13], [296, 160, -30, 11], [290, 26, -30, 8]], WOOD, PALE, { groove: [3, 1.4] }),
  tube([[444, 290, -30, 11], [448, 190, -30, 10], [456, 128, -30, 8]], WOOD, PALE, { groove: [3, 1.4] }),
  tube([[458, 130, -30, 5], [462, 112, -30, 1]], PALE),
  tube([[540, 232, -22, 9], [588, 196, -22, 7], [628, 158, -22, 4]], WOOD, PALE),
  // what the current left of her sails
  { area: [[212, 72], [380, 84], [386, 150], [368, 196], [352, 168], [336, 214], [312, 178], [286, 220], [262, 176], [240, 204], [220, 160]], z: -16, round: 9, flat: 0.8, colour: SAIL, tip: mix(SAIL, WOOD, 0.25), rough: [40, 5, 3] },
  { area: [[324, 112], [350, 118], [346, 142], [328, 136]], paint: true, colour: '#5a6078', gloss: 0 },
  tube([[198, 64, -4, 6], [292, 72, -2, 8], [392, 82, -4, 6]], WOOD, PALE),
  tube([[246, 36, -20, 4], [290, 40, -20, 5], [336, 46, -20, 4]], WOOD, PALE),
  ...[[206, 66, 120, 150], [386, 84, 440, 260], [292, 34, 452, 134], [624, 160, 458, 136]].map(([x, y, x1, y1]) =>
    tube([[x, y, -20, 2], [(x + x1) / 2, (y + y1) / 2 + 12, -20, 2], [x1, y1, -20, 2]], '#a89c90'),
  ),
];
export const lumps = [{ halo: [138, 200, 90], colour: '#ffd080', strength: 0.3 }, ...turned([...rigging, ...hull, ...castle], 320, 330, -7)];
export const scale = 0.9;
