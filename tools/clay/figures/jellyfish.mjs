// The dreamer: it drifts, hums, and has no idea that it stings.
import { ball, eye, GOLD, lid, METAL, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { dome: '#5a48ff', light: '#84dcff', spot: '#b8f0ff', hem: '#c8a8ff', frill: '#ff9ae0', arm: '#8a78ff', tip: '#f0dcff', cheek: '#ff7ac8', lid: '#6a5cf4', ink: '#1c1060', glow: 0.34 },
  gold: { dome: GOLD.main, light: GOLD.light, spot: '#b06aff', hem: GOLD.light, frill: '#b06aff', arm: GOLD.dark, tip: GOLD.pale, cheek: '#ff7a2a', lid: '#8c44e0', ink: GOLD.ink, ...METAL },
};
const side = (way) => [way, way.map(([x, y, z, r]) => [256 - x, y, z, r])];
const HEM = [32, 56, 83, 113, 143, 173, 200, 224];
export const layers = (c) => swimmer([
  // thin threads that sting, curled at their ends, and two frilled ones between them
  ...side([[50, 132, -26, 8], [58, 170, -24, 8], [40, 200, -22, 7], [20, 196, -22, 6], [18, 178, -22, 4]]).map((w) => tube(w, c.arm, c.tip)),
  ...side([[84, 138, -24, 8], [78, 172, -22, 8], [90, 204, -20, 7], [74, 236, -20, 6], [54, 236, -20, 4]]).map((w) => tube(w, c.arm, c.tip)),
  ...side([[112, 140, -16, 15], [122, 164, -14, 14], [106, 186, -12, 12], [118, 210, -12, 9], [106, 234, -12, 4]]).map((w) => tube(w, c.frill, c.tip, { blend: 2 })),
  // the bell
  tube([[92, 86, 0, 62], [128, 78, 4, 68], [164, 86, 0, 62]], c.dome, undefined, { flat: 0.8 }),
  tube([[48, 116, -6, 24], [90, 118, 12, 30], [166, 118, 12, 30], [208, 116, -6, 24]], c.light, undefined, { blend: 26, flat: 0.9 }),
  ...[[84, 34, 12], [116, 24, 8], [152, 34, 15], [190, 62, 10], [58, 66, 9]].map(([x, y, r]) => ball(x, y, 0, r, c.spot, { paint: true, soft: 3, glow: 0.5 })),
  ...HEM.map((x, i) => ball(x, 142 - ((x - 128) / 40) ** 2 * 2.4, 30 - Math.abs(i - 3.5) ** 2 * 2.4, 18, c.hem, { blend: 3 })),
  ...eye(92, 92, 46, 27, { look: [0.06, -0.02], size: 0.56 }), ...eye(164, 92, 46, 27, { look: [0.06, -0.02], size: 0.56 }),
  ...lid(92, 92, 46, 27, c.lid, 0.38, 0.16), ...lid(164, 92, 46, 27, c.lid, 0.38, -0.16),
  ball(64, 116, 0, 9, c.cheek, { paint: true, soft: 5 }), ball(192, 116, 0, 9, c.cheek, { paint: true, soft: 5 }),
  tube([[116, 110, 56, 2.6], [128, 117, 58, 4.2], [140, 110, 56, 2.6]], c.ink, c.ink, { smile: true }),
  // somebody has woken it
  ball(128, 119, 0, 10, c.ink, { paint: true, gloss: 0.3, metal: 0, cry: true }),
], c, c.lid);
