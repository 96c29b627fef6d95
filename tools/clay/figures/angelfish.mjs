// The diva of the reef: fins to the sky, and she looks down on everybody.
import { ball, eye, fin, lid, line, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { body: '#fff6e0', light: '#ffffff', stripe: '#1c2a8c', fin: '#ff9a10', tip: '#ffe23c', lid: '#e85ac8', lips: '#ff3a7a', lash: '#1a0c40' },
};
export const layers = (c) => swimmer([
  tube([[98, 130, 0, 67], [134, 130, -2, 62], [182, 130, -14, 18], [196, 130, -16, 13]], c.body, c.body, { flat: 0.8 }),
  tube([[70, 142, 2, 40], [46, 150, 4, 20]], c.body, c.body, { blend: 14 }),
  line([[106, 40, 9], [112, 130, 11], [106, 220, 9]], c.stripe),
  line([[150, 50, 9], [158, 130, 11], [150, 210, 9]], c.stripe),
  // long fins, swept back
  tube([[112, 88, -16, 36], [142, 64, -18, 32], [176, 38, -20, 20], [228, 14, -22, 5]], c.fin, c.tip, { flat: 0.7 }),
  tube([[112, 172, -16, 36], [142, 196, -18, 32], [176, 222, -20, 20], [228, 244, -22, 5]], c.fin, c.tip, { flat: 0.7 }),
  ...fin(194, 130, -18, [[232, 100, 1], [234, 160, 1]], 17, c.fin, c.tip, { end: 0.5 }),
  tube([[86, 182, 10, 7], [104, 214, 8, 6], [136, 240, 4, 2]], c.fin, c.tip),
  ball(28, 146, 16, 12, c.lips), ball(31, 163, 16, 11, c.lips),
  ball(32, 156, 18, 19, c.lips, { cry: true }), ball(30, 156, 0, 12, c.lash, { paint: true, gloss: 0.3, cry: true }),
  ...fin(122, 142, 46, [[160, 152, 1]], 14, c.fin, c.tip, { blend: 2 }),
  ...eye(80, 118, 40, 33, { look: [-0.26, 0.24] }),
  ...lid(80, 118, 40, 33, c.lid, 0.42, -0.12, c.lash).map((l) => ({ ...l, brow: true })), // her lashes fly up
], c, c.lid);
