// It has held its breath since this morning, and it won't be the first to let go. In its rage it is about to burst.
import { ball, eye, fin, GOLD, METAL, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { back: '#c8e820', belly: '#fffbe0', spot: '#2c8c2a', thorn: '#ff9a2c', thornTip: '#fff0a0', fin: '#ff6a3c', tip: '#ffc45a', cheek: '#ff8a9a', lips: '#f0385a', brow: '#1c5c24' },
  rage: { back: '#ee1414', belly: '#ff8a5a', spot: '#8a0018', thorn: '#ff5a1e', thornTip: '#ffe23c', fin: '#c40a28', tip: '#ff7a2a', cheek: '#ff3a1c', lips: '#7a0018', brow: '#4a0010', rage: true },
  gold: { back: GOLD.main, belly: GOLD.pale, spot: GOLD.deep, thorn: '#10a890', thornTip: '#a8fff0', fin: GOLD.dark, tip: GOLD.light, cheek: GOLD.dark, lips: '#e8385a', brow: GOLD.ink, ...METAL },
};
/** The middle of its body, and how far that reaches. */
const X = 118;
const Y = 132;
const R = 84;
const thorn = (a, out, z, c, r = 15) => tube([[X + Math.cos(a) * out, Y + Math.sin(a) * out, z, r], [X + Math.cos(a) * (out + 34), Y + Math.sin(a) * (out + 34), z, 3]], c.thorn, c.thornTip, { blend: 2 });
export const layers = (c) => swimmer([
  ...fin(190, 132, -20, [[238, 100, 1.1], [238, 164, 1.1]], 22, c.fin, c.tip, { end: 0.6 }),
  ...[-2.75, -2.2, -1.65, -1.1, -0.55, 0.6, 1.15, 1.7, 2.25, 2.8].map((a) => thorn(a, R - 8, -12, c)),
  ball(X, Y, 0, R, c.back, { flat: 0.85 }),
  tube([[76, 178, 26, 40], [118, 184, 26, 42], [150, 172, 14, 30]], c.belly, c.belly, { blend: 26, flat: 0.8 }),
  ...[[128, 62, 9], [158, 74, 11], [182, 100, 8], [166, 112, 6], [100, 58, 6]].map(([x, y, r]) => ball(x, y, 0, r, c.spot, { paint: true, soft: 2 })),
  ...[[150, 92], [186, 136], [112, 76]].map(([x, y]) => tube([[x, y, 62, 10], [x + (x - X) * 0.2 + 3, y - 18, 76, 2.5]], c.thorn, c.thornTip, { blend: 2 })),
  ...fin(158, 144, 62, [[200, 138, 1], [194, 164, 1]], 16, c.fin, c.tip, { blend: 3, end: 0.6 }),
  // cheeks full of air, and the mouth pressed shut between them
  ball(44, 162, 38, 22, c.cheek, { blend: 10 }), ball(114, 170, 62, 27, c.cheek, { blend: 12 }),
  ...(c.rage
    ? [tube([[52, 172, 62, 8], [74, 160, 74, 9], [96, 172, 74, 8]], c.lips, c.lips)]
    : [ball(72, 160, 70, 12, c.lips), ball(71, 160, 0, 4.5, c.brow, { paint: true, gloss: 0.3 })]),
  ...eye(54, 112, 40, 25, { look: c.rage ? [-0.1, 0.2] : [0.26, 0.1], size: c.rage ? 0.45 : 0.55 }),
  ...eye(104, 110, 60, 31, { look: c.rage ? [-0.3, 0.2] : [-0.26, 0.1], size: c.rage ? 0.45 : 0.55 }),
  ...(c.rage
    ? [tube([[30, 78, 56, 6], [52, 88, 74, 10], [72, 104, 78, 8]], c.brow, c.brow, { brow: true }), tube([[82, 104, 86, 8], [108, 84, 94, 12], [138, 70, 82, 7]], c.brow, c.brow, { brow: true })]
    : [tube([[34, 88, 56, 3], [50, 76, 62, 6], [64, 74, 62, 4]], c.brow, c.brow, { brow: true }), tube([[94, 70, 78, 4], [114, 68, 82, 7], [134, 82, 78, 3]], c.brow, c.brow, { brow: true })]),
], c, c.back, { stares: 1.12 });
