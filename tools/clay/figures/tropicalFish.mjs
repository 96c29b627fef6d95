// The bandit: it wears a mask, and it has seen that you hold gold.
import { ball, eye, fin, GOLD, lid, line, METAL, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { body: '#1f8cff', light: '#5cd0ff', mask: '#3c1478', lid: '#6a34c8', fin: '#ffb400', tip: '#ffe84a', band: '#fff4c0' },
  violet: { body: '#9a4cff', light: '#cc9aff', mask: '#3a0c70', lid: '#6a24b8', fin: '#7ad41c', tip: '#e8ff7a', band: '#f6ecff' },
  gold: { body: GOLD.main, light: GOLD.light, mask: '#c01c1c', lid: '#f0502c', fin: GOLD.dark, tip: GOLD.pale, band: GOLD.pale, ...METAL },
};
export const layers = (c) => swimmer([
  tube([[108, 130, 0, 86], [134, 130, -4, 78], [184, 130, -16, 30]], c.body, c.body, { flat: 0.75 }),
  tube([[120, 172, 24, 40], [150, 168, 18, 30]], c.light, c.light, { blend: 30, flat: 0.7 }),
  line([[58, 10, 30], [80, 70, 30], [86, 130, 30], [80, 190, 30], [58, 250, 30]], c.band),
  line([[20, 10, 56], [38, 70, 56], [44, 130, 54], [38, 190, 56], [20, 250, 56]], c.mask),
  ...fin(186, 130, -22, [[234, 96, 1], [238, 130, 0.8], [234, 164, 1]], 21, c.fin, c.tip, { end: 0.6 }),
  ...fin(128, 66, -24, [[150, 22, 1], [186, 26, 1.2], [212, 50, 1]], 26, c.fin, c.tip, { end: 0.5 }),
  ...fin(128, 194, -24, [[150, 236, 1], [186, 232, 1.2], [212, 208, 1]], 26, c.fin, c.tip, { end: 0.5 }),
  ...fin(128, 142, 56, [[176, 122, 1], [178, 150, 1]], 17, c.fin, c.tip, { blend: 4, end: 0.55 }),
  // a crooked smile
  tube([[34, 168, 40, 6], [48, 178, 46, 8], [70, 176, 54, 7], [86, 164, 56, 3]], c.lid, c.lid, { blend: 3, smile: true }),
  ball(54, 176, 44, 17, c.lid, { blend: 3, flat: 0.8, cry: true }), ball(52, 177, 0, 10, c.mask, { paint: true, glow: 0, gloss: 0.3, cry: true }),
  ...eye(72, 116, 52, 33, { look: [-0.3, 0.14] }),
  ...lid(72, 116, 52, 33, c.lid, 0.32, 0.24),
], c, c.lid);
