// The nervous one: eyes on stalks, feelers everywhere, and already on its way.
import { ball, eye, fin, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { shell: '#ff5a1c', light: '#ffa03a', pale: '#ffd9a0', ring: '#d81e2c', leg: '#ff8a4a', feeler: '#ff2a4a', tip: '#ffc04a' },
};
// from the neck over the back to the tail
const PATH = [[122, 92, 46], [158, 98, 44], [188, 120, 39], [200, 152, 33], [190, 184, 27], [166, 204, 21]];
export const layers = (c) => swimmer([
  ...fin(150, 212, -8, [[104, 196, 1], [92, 218, 1.1], [108, 240, 1]], 17, c.ring, c.tip, { end: 0.6 }),
  ...[[96, 132, 74, 172], [116, 138, 100, 182], [136, 144, 126, 186], [152, 150, 148, 180]].map(([x, y, tx, ty]) => tube([[x, y, -10, 9], [(x + tx) / 2 - 4, (y + ty) / 2, -8, 7], [tx, ty, -8, 4]], c.leg, c.pale)),
  ...PATH.slice().reverse().flatMap(([x, y, r], i) => [ball(x, y, i * 3 - 14, r, i % 2 ? c.shell : c.light, { flat: 0.85, blend: 1 })]),
  tube([[126, 92, 8, 47], [86, 96, 10, 40], [54, 104, 8, 25]], c.shell, c.shell),
  tube([[108, 122, 34, 20], [72, 122, 30, 17]], c.light, c.light, { blend: 14 }),
  // the spike over the nose
  tube([[118, 60, 26, 12], [90, 44, 28, 9], [58, 24, 24, 2]], c.ring, c.tip, { blend: 3 }),
  tube([[44, 106, 16, 6], [18, 122, 16, 5], [10, 156, 14, 4], [26, 186, 12, 2.5]], c.feeler, c.tip),
  tube([[124, 56, 10, 7], [142, 24, 8, 6], [184, 16, 4, 5], [222, 36, 0, 4.5], [240, 74, -4, 3]], c.feeler, c.tip),
  ...eye(50, 76, 20, 23, { ring: c.ring }),
  ...eye(92, 82, 52, 32, { ring: c.ring }),
  tube([[44, 124, 40, 4], [56, 132, 44, 5], [70, 130, 46, 3]], c.ring, c.ring, { smile: true }),
  ball(56, 122, 0, 12, c.ring, { paint: true, gloss: 0.3, cry: true }),
], c, c.shell);
