// A fisherman's boat that came to rest here, its mast broken off.
import { mix, ring, tube, turned } from '../shapes.mjs';
export const size = [480, 380];
export const foot = [240, 345];
const WOOD = '#8a6f60';
const PALE = '#b89a80';
const DARK = '#3f3240';
/** Along the side of the hull, so far below its rim. */
const strake = (down, r) => {
  const t = down / 92;
  return [[62 + t * 56, 176 + down * 0.86, -16 - t * 4, r * 0.8], [130 + t * 18, 212 + down * 0.95, 10 - t * 10, r], [240, 226 + down, 20 - t * 16, r], [340 - t * 12, 212 + down * 0.95, 12 - t * 10, r], [410 - t * 26, 190 + down * 0.9, -6, r * 0.86]];
};
const hull = [
  tube([[62, 172, -26, 6], [150, 186, -26, 6], [250, 192, -26, 6], [350, 184, -26, 6], [410, 184, -24, 6]], PALE),
  { area: [[64, 178], [150, 192], [250, 198], [350, 190], [408, 190], [390, 262], [240, 296], [110, 262]], z: -46, round: 10, colour: DARK, gloss: 0 },
  ...[150, 236, 322].map((x) => tube([[x - 6, 192, -24, 7], [x + 4, 222, -4, 7]], mix(WOOD, PALE, 0.4), PALE, { flat: 0.6 })),
  ...[92, 70, 48, 26].map((down, i) => tube(strake(down, 14), mix(DARK, WOOD, 0.55 + i * 0.1), mix(WOOD, PALE, 0.15 + i * 0.12), { groove: [4, 1.6], flat: 0.75 })),
  tube(strake(4, 9), PALE, mix(PALE, '#ffffff', 0.15)),
  tube([[56, 158, -10, 8], [66, 196, -8, 9], [96, 240, -6, 9], [130, 276, -8, 7]], PALE, WOOD),
  tube([[412, 178, 0, 8], [408, 220, 0, 9], [388, 268, 0, 8]], PALE, WOOD),
  // a plank is gone
  { way: [[268, 244, 0, 4], [292, 244, 0, 9], [330, 238, 0, 8], [352, 232, 0, 2]], colour: DARK, paint: true, gloss: 0 },
];
const mast = [
  tube([[214, 226, -14, 10], [206, 130, -14, 9], [200, 62, -14, 7.5]], WOOD, PALE, { groove: [3, 1.4] }),
  tube([[203, 66, -14, 7], [198, 46, -14, 3], [194, 36, -14, 1]], PALE),
  tube([[209, 60, -14, 4], [212, 44, -14, 1]], PALE),
  tube([[134, 96, -4, 4], [204, 110, -4, 6], [282, 134, -4, 4.5]], WOOD, PALE),
  // a rope that hangs from it
  tube([[262, 130, 2, 2.4], [258, 160, 2, 2.2], [266, 190, 2, 2.2], [258, 214, 4, 2]], '#bfae90'),
  tube([[150, 100, 2, 2.4], [152, 126, 2, 2.2], [146, 148, 2, 2]], '#bfae90'),
  { way: ring(88, 204, 10, 15, 4.5), colour: '#cbb896' },
];
export const lumps = turned([...mast.slice(0, 3), ...hull, ...mast.slice(3)], 240, 250, 9);
