// A mane like that needs a kingdom. It has a rock, and half of that.
import { ball, eye, fin, lid, line, moved, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { red: '#e0202c', dark: '#a80c34', cream: '#fff2dc', mane: '#ff6a1c', tip: '#ffc23a', nose: '#5a0c20', lid: '#ff4a3c' },
};
/** The middle of its body. */
const X = 112;
const Y = 134;
const at = (a, far, z, r) => [X + Math.cos(a) * far, Y + Math.sin(a) * far, z, r];
/** A ray of the mane, in rings of two colours. */
const ray = (a, long, c, r = 12) => [0, 1, 2, 3].map((i) => {
  const bead = (t) => at(a, 50 + (long - 50) * t, -8 - t * 6, r * (1.1 - 0.66 * t));
  return tube([bead(i / 4), bead((i + 1) / 4)], i % 2 ? c.cream : c.dark, undefined, { blend: 0.6 });
});
export const layers = (c) => swimmer([
  ...fin(200, 138, -30, [[234, 100, 1], [240, 138, 0.9], [234, 176, 1]], 18, c.mane, c.tip, { end: 0.5 }),
  tube([[130, 136, -14, 60], [176, 138, -22, 34], [208, 138, -26, 18]], c.red, c.red),
  ...[[172, 12], [196, 10]].map(([x, r]) => line([[x, 80, r / 2], [x + 6, 138, r / 2], [x, 200, r / 2]], c.cream)),
  // the mane: flames, and rays between them
  ...[-2.96, -2.46, -1.96, -1.46, -0.96, -0.46, 0.5, 1, 1.5, 2, 2.5, 3].map((a) => tube([at(a, 44, -14, 20), at(a, 74, -16, 20), at(a + 0.1, Math.cos(a) < -0.6 ? 94 : 106, -20, 6)], c.mane, c.tip, { blend: 2, flat: 0.7 })),
  ...[-2.7, -2.2, -1.7, -1.2, -0.7].flatMap((a, i) => ray(a, [100, 114, 126, 126, 118][i], c)),
  ...[0.76, 1.26, 1.76, 2.26, 2.74].flatMap((a, i) => ray(a, [108, 116, 114, 106, 98][i], c)),
  ball(X, Y, 0, 60, c.red, { flat: 0.9 }),
  ...moved([
  // the muzzle of a lion
  ball(58, 162, 34, 24, c.cream, { blend: 6 }), ball(96, 166, 44, 26, c.cream, { blend: 6 }), ball(78, 188, 34, 15, c.cream, { blend: 5 }),
  tube([[62, 142, 60, 9], [76, 149, 66, 11], [91, 143, 62, 9]], c.nose, undefined, { gloss: 1.6 }),
  tube([[50, 176, 56, 2.6], [64, 181, 62, 4], [76, 170, 66, 4], [92, 182, 66, 4], [108, 176, 62, 2.6]], c.nose),
  ...eye(54, 112, 44, 25, { look: [-0.2, 0.14] }), ...eye(106, 110, 54, 33, { look: [-0.3, 0.14] }),
  ...lid(54, 112, 44, 25, c.lid, 0.24, -0.2), ...lid(106, 110, 54, 33, c.lid, 0.24, 0.24),
  ], 8, 0),
], c, c.lid, { stares: 1.12 });
