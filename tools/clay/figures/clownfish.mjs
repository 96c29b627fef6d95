// The joker: a red nose, a white grin, and it laughs at its own jokes.
import { ball, eye, fin, line, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { main: '#ff7a10', light: '#ffb03c', white: '#ffffff', ink: '#4a1020', nose: '#ff1e3c' },
};
const TAIL = [[234, 92, 1.05], [240, 134, 0.9], [234, 176, 1.05]], BACK = [[104, 46], [134, 38, 1.1], [164, 52]], BELLY = [[126, 232], [156, 222]];
/** The outermost rim of a fin in another colour. */
const hem = (x, y, tips, r, colour) => line(tips.map(([tx, ty, fat = 1]) => {
  const d = Math.hypot(tx - x, ty - y);
  return [tx + ((tx - x) / d) * r * fat, ty + ((ty - y) / d) * r * fat, r * 0.75];
}), colour, 1, { soft: 2 });
export const layers = (c) => swimmer([
  tube([[100, 138, 0, 74], [146, 136, -4, 58], [186, 134, -14, 30], [202, 134, -16, 22]], c.main, c.main),
  tube([[84, 178, 20, 32], [130, 178, 18, 30]], c.light, c.light, { blend: 26 }),
  line([[140, 40, 19], [152, 90, 20], [154, 140, 21], [148, 190, 20], [138, 230, 19]], c.ink),
  line([[140, 40, 13], [152, 90, 14], [154, 140, 15], [148, 190, 14], [138, 230, 13]], c.white),
  line([[198, 90, 12], [202, 134, 12], [198, 180, 12]], c.ink),
  line([[198, 90, 7], [202, 134, 7], [198, 180, 7]], c.white),
  ...fin(204, 134, -18, TAIL, 23, c.main, c.light, { end: 0.66, root: 0.6 }),
  ...fin(120, 84, -20, BACK, 22, c.main, c.light, { end: 0.66 }),
  ...fin(122, 196, -20, BELLY, 20, c.main, c.light, { end: 0.62 }),
  hem(204, 134, TAIL, 14, c.ink), hem(120, 84, BACK, 14, c.ink), hem(122, 196, BELLY, 12, c.ink),
  // the grin
  line([[40, 158, 5], [54, 180, 11], [80, 190, 13], [104, 180, 11], [114, 160, 5]], c.ink, 1, { smile: true }),
  line([[50, 168, 4], [62, 178, 8], [82, 182, 9], [99, 174, 7], [107, 162, 3]], c.white, 1, { gloss: 0.5, smile: true }),
  ball(72, 180, 0, 21, c.ink, { paint: true, gloss: 0.3, cry: true }),
  ...fin(146, 158, 54, [[184, 166, 1], [176, 186, 1]], 15, c.main, c.light, { blend: 3, end: 0.6 }),
  ...eye(52, 106, 30, 24, { ring: c.light }),
  ...eye(92, 106, 52, 32, { ring: c.light }),
  ball(32, 142, 46, 20, c.nose, { gloss: 1.6 }),
], c, c.light);
