// The sprinter: a flat blue leaf with a yellow tail, already elsewhere in its thoughts.
import { ball, eye, fin, line, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { body: '#1c6cff', light: '#5cc8ff', mark: '#0a1450', tail: '#ffc400', tip: '#fff07a', lid: '#1248c0', mouth: '#0a1450' },
};
export const layers = (c) => swimmer([
  ...fin(204, 132, -16, [[240, 82, 1.1], [240, 182, 1.1]], 19, c.tail, c.tip, { end: 0.6, bulge: 0.1 }),
  // low fins along the whole back and belly
  tube([[76, 78, -20, 12], [124, 58, -22, 15], [174, 78, -22, 11], [196, 104, -20, 5]], c.mark, c.mark, { flat: 0.6 }),
  tube([[86, 186, -20, 10], [128, 204, -22, 14], [174, 186, -22, 10], [196, 160, -20, 5]], c.mark, c.mark, { flat: 0.6 }),
  tube([[66, 132, 0, 48], [112, 132, 0, 66], [160, 132, -8, 46], [206, 132, -14, 17]], c.body, c.body, { flat: 0.75 }),
  tube([[70, 164, 22, 20], [112, 172, 22, 24], [146, 164, 8, 16]], c.light, c.light, { blend: 24, flat: 0.7 }),
  line([[96, 84, 11], [140, 88, 15], [180, 112, 13], [206, 130, 10]], c.mark),
  line([[140, 88, 11], [130, 118, 11], [148, 138, 10], [184, 132, 10]], c.mark),
  ...fin(116, 146, 52, [[156, 158, 1.1]], 14, c.tail, c.tip, { blend: 3 }),
  line([[24, 148, 4], [36, 158, 6], [52, 158, 4]], c.mouth, 1, { smile: true }),
  ball(44, 162, 0, 13, c.mouth, { paint: true, gloss: 0.3, cry: true }),
  ...eye(68, 116, 44, 32, { look: [-0.26, 0.06] }),
], c, c.lid);
