// It follows its own light, and wonders why it never gets there.
import { ball, eye, fin, line, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { back: '#5a2ad0', deep: '#34128c', belly: '#9a6cff', fin: '#1cc8b4', tip: '#9affd8', lip: '#7a44ea', mouth: '#2a0448', tooth: '#fffbe8', rod: '#34128c', lamp: ['#ffc21c', '#ffe45a', '#fffbd0'], dot: '#5affe0', halo: '#ffe878' },
};
export const layers = (c) => swimmer([
  { halo: [42, 50, 52], colour: c.halo },
  ...fin(204, 146, -20, [[240, 104, 1.1], [246, 146, 0.9], [240, 188, 1.1]], 18, c.fin, c.tip, { end: 0.5 }),
  ...fin(164, 84, -20, [[176, 48, 1], [202, 58, 1], [218, 84, 0.8]], 18, c.fin, c.tip, { end: 0.45 }),
  tube([[124, 144, 0, 76], [160, 146, -4, 62], [200, 146, -14, 26], [212, 146, -16, 17]], c.back, c.back, { flat: 0.85 }),
  tube([[136, 96, 30, 22], [176, 112, 20, 20]], c.deep, c.deep, { blend: 24 }),
  // the mouth, and the jaw that is too large for it
  line([[44, 172, 14], [80, 182, 18], [118, 176, 16], [140, 160, 7]], c.mouth, 1, { gloss: 0.4 }),
  ...[[62, 162, 26], [90, 166, 30], [116, 162, 22]].map(([x, y, l]) => tube([[x, y, 56, 8], [x + 1, y + l, 62, 2]], c.tooth)),
  tube([[34, 190, 30, 17], [62, 208, 40, 22], [106, 208, 40, 22], [146, 176, 34, 12]], c.lip, c.belly, { blend: 4 }),
  ...[[40, 184, 34], [74, 194, 44], [106, 192, 32], [130, 180, 20]].map(([x, y, l]) => tube([[x, y, 62, 9], [x - 2, y - l, 66, 2]], c.tooth)),
  ...fin(156, 168, 50, [[196, 172, 1], [190, 196, 1]], 15, c.fin, c.tip, { blend: 3, end: 0.5 }),
  ...[[168, 138, 6], [186, 132, 5], [202, 132, 4]].map(([x, y, r]) => ball(x, y, 0, r, c.dot, { paint: true, glow: 0.9 })),
  // both eyes on the lamp
  ...eye(66, 122, 52, 25, { look: [-0.2, -0.34], size: 0.5, ring: c.deep }),
  ...eye(114, 118, 62, 31, { look: [-0.36, -0.3], size: 0.5, ring: c.deep }),
  tube([[132, 78, 30, 10], [124, 34, 30, 7], [84, 14, 28, 6], [50, 24, 26, 5]], c.deep, c.back, { blend: 4 }),
  ...c.lamp.map((colour, i) => ball(42 - i * 2, 50 - i * 2, 30, 25 * (1 - i * 0.26), colour, { paint: i > 0, glow: 0.9, soft: i ? 4 : 0 })),
], c, c.back);
