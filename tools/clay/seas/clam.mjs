// A giant clam with a pearl that lights its surroundings.
import { ball, mix, moved, tube } from '../shapes.mjs';

export const size = [520, 390];
export const foot = [260, 354];
const SHELL = '#9a90b4';
const PALE = '#d8d0e4';
const INSIDE = '#f4dcec';
/** The hinge, from which the ribs of its shell spread. */
const X = 230;
const Y = 262;
const rib = (angle, long, z, r) => {
  const at = (t) => [X + Math.cos(angle) * long * t, Y + Math.sin(angle) * long * t * 0.98];
  return [[...at(0.06), z, r * 0.3], [...at(0.45), z + 4, r * 0.74], [...at(0.85), z + 8, r], [...at(1), z + 4, r * 0.86]];
};
const fan = Array.from({ length: 9 }, (_, i) => -Math.PI * (0.08 + (i / 8) * 0.84));
const longOf = (i) => 196 + 26 * Math.sin((i / 8) * Math.PI);
const all = [
  // the upper shell, seen from inside
  ...fan.map((angle, i) => tube(rib(angle, longOf(i) + 12, -40, 40), SHELL, PALE)),
  ...fan.map((angle, i) => tube(rib(angle, longOf(i) - 14, -16, 36), mix(SHELL, INSIDE, 0.4), INSIDE, { flat: 0.5, blend: 5 })),
  // the mantle and its pearl
  tube([[62, 268, 10, 22], [130, 252, 24, 26], [230, 250, 30, 30], [330, 252, 24, 26], [398, 268, 10, 22]], '#c890c8', '#f0c0e0', { rough: [30, 6, 4] }),
  { ...ball(X, 214, 60, 50, '#fff4e8'), tip: '#ffffff', glow: 0.55 },
  // the lower shell
  ...Array.from({ length: 8 }, (_, i) => {
    const u = -1 + (i + 0.5) / 4;
    return tube([[X + u * 176, 274 + (1 - u * u) * 12, 54, 27], [X + u * 158, 312, 56, 28], [X + u * 110, 356, 40, 20]], PALE, SHELL, { blend: 2 });
  }),
  tube(Array.from({ length: 17 }, (_, i) => [X - 186 + i * 23.2, 266 + Math.sin((i / 16) * Math.PI) * 14 + (i % 2 ? 7 : -7), 76, 8]), '#f4e8f4', '#ffffff'),
  { halo: [X, 212, 150], colour: '#fff0d8', strength: 0.6 },
];
export const lumps = moved(all, 30, 10);
export const scale = 0.85;
