// The little one: everything is new to it, and it can't believe its eyes.
import { ball, eye, fin, GOLD, METAL, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { back: '#1878ff', belly: '#d4faff', fin: '#ff3d1c', tip: '#ffa41c', mouth: '#8a1030' },
  green: { back: '#12b83c', belly: '#f0ffa0', fin: '#d430ff', tip: '#ff9af0', mouth: '#5a1060' },
  gold: { back: GOLD.main, belly: GOLD.pale, fin: '#d81040', tip: '#ff5468', mouth: GOLD.ink, ...METAL },
};
export const layers = (c) => swimmer([
  ...fin(192, 136, -18, [[230, 74], [230, 198]], 31, c.fin, c.tip, { end: 0.66, root: 0.5 }),
  ...fin(108, 84, -20, [[170, 38, 1.1]], 27, c.fin, c.tip, { end: 0.6, bulge: 0.14 }),
  tube([[100, 138, 0, 80], [142, 138, -4, 64], [182, 136, -14, 30], [200, 136, -16, 19]], c.back, c.back, { flat: 0.8 }),
  tube([[74, 182, 16, 38], [114, 187, 14, 36], [150, 172, 2, 20]], c.belly, c.belly, { blend: 26 }),
  // the mouth: a round O
  ball(31, 174, 34, 19, c.belly, { blend: 6 }),
  ball(26, 175, 0, 12, c.mouth, { paint: true, gloss: 0.4 }),
  ball(30, 176, 36, 24, c.belly, { blend: 6, cry: true }), ball(26, 177, 0, 18, c.mouth, { paint: true, gloss: 0.4, cry: true }),
  ...fin(136, 158, 58, [[184, 182, 1.1]], 18, c.fin, c.tip, { blend: 2 }),
  ...eye(82, 118, 60, 44, { ring: c.back }),
], c, c.back);
