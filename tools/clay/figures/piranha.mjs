// One of the many children of the great one: bites first, and asks what it was afterwards.
import { ball, eye, fin, GOLD, METAL, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { back: '#1a93ad', deep: '#0c4a6e', belly: '#ff3a1c', fin: '#ff5a1c', tip: '#ffc03a', lip: '#b8122c', mouth: '#4a0620', tooth: '#fffdf0', tongue: '#ff5a7a', eye: '#ffd21c' },
  gold: { back: GOLD.main, deep: GOLD.deep, belly: GOLD.light, fin: GOLD.dark, tip: GOLD.pale, lip: GOLD.dark, mouth: '#5a1a04', tooth: '#fffdf0', tongue: '#d8502c', eye: '#fff4c0', ...METAL },
};
export const layers = (c) => swimmer([
  ...fin(204, 126, -20, [[242, 74, 1.1], [236, 126, 0.8], [242, 178, 1.1]], 18, c.fin, c.tip, { end: 0.3 }),
  ...fin(148, 70, -20, [[132, 26, 0.9], [160, 18, 1], [190, 30, 1], [210, 56, 0.8]], 19, c.fin, c.tip, { end: 0.25 }),
  ...fin(164, 190, -20, [[170, 234, 1], [196, 220, 1]], 18, c.fin, c.tip, { end: 0.3 }),
  tube([[120, 126, 0, 76], [158, 126, -4, 60], [198, 126, -14, 25], [210, 126, -16, 17]], c.back, c.back, { flat: 0.85 }),
  tube([[132, 172, 18, 38], [166, 156, 8, 26]], c.belly, c.belly, { blend: 22 }),
  ...[[166, 88, 7], [184, 104, 6], [162, 110, 5], [186, 124, 4]].map(([x, y, r]) => ball(x, y, 0, r, c.deep, { paint: true, soft: 2 })),
  // jaws
  tube([[40, 168, 16, 24], [84, 172, 26, 32], [124, 162, 24, 22]], c.mouth, undefined, { gloss: 0.3, metal: 0 }),
  ...[[40, 142, 28], [64, 150, 32], [90, 152, 30], [114, 148, 24]].map(([x, y, l]) => tube([[x, y, 58, 12], [x + 2, y + l, 58, 2]], c.tooth, undefined, { metal: 0 })),
  tube([[26, 132, 36, 12], [58, 142, 52, 14], [100, 144, 54, 13], [140, 132, 44, 9]], c.lip, undefined, { blend: 3 }),
  ...[[30, 196, 32], [54, 206, 36], [80, 208, 34], [106, 200, 30], [128, 186, 24]].map(([x, y, l]) => tube([[x, y, 56, 12], [x, y - l, 60, 2]], c.tooth, undefined, { metal: 0 })),
  tube([[22, 194, 36, 13], [48, 214, 46, 19], [92, 216, 46, 20], [134, 188, 40, 16], [150, 158, 34, 9]], c.belly, c.lip, { blend: 3 }),
  ...fin(160, 142, 50, [[200, 144, 1], [196, 168, 1]], 14, c.fin, c.tip, { blend: 3, end: 0.35 }),
  ...eye(60, 102, 46, 23, { white: c.eye, look: [-0.2, 0.16], size: 0.46 }), ...eye(108, 98, 56, 30, { white: c.eye, look: [-0.3, 0.16], size: 0.46 }),
  tube([[36, 76, 56, 6], [56, 82, 74, 10], [76, 96, 78, 7]], c.deep, c.deep, { brow: true }), tube([[82, 96, 84, 7], [106, 72, 92, 13], [142, 62, 76, 7]], c.deep, c.deep, { brow: true }),
], c, c.back, { stares: 1.12 });
