// Hands up! Nobody told it what it is accused of, but it confesses.
import { ball, eye, fin, GOLD, METAL, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { body: '#ff2fa0', light: '#ff8ad0', dark: '#c80c8a', tip: '#ffa0dc', sucker: '#ffe0f4', ink: '#5a0440', tongue: '#ff8a9a' },
  gold: { body: GOLD.main, light: GOLD.light, dark: GOLD.dark, tip: '#ff4a7c', sucker: '#ff5a8c', ink: GOLD.ink, tongue: '#ff5a7a', ...METAL },
};
const side = (way) => [way, way.map(([x, y, z, r]) => [256 - x, y, z, r])];
export const layers = (c) => swimmer([
  ...side([[98, 196, -16, 13], [70, 204, -14, 12], [50, 222, -12, 10], [28, 222, -12, 8], [18, 206, -12, 5]]).map((w) => tube(w, c.dark, c.tip)),
  ...side([[114, 204, -8, 14], [102, 228, -6, 12], [80, 242, -6, 9], [60, 240, -6, 5]]).map((w) => tube(w, c.dark, c.tip)),
  ...fin(128, 56, -14, [[66, 82, 1.2], [190, 82, 1.2]], 26, c.dark, c.tip, { end: 0.5 }),
  // the arms that it holds up
  ...side([[100, 186, -4, 12], [62, 182, -2, 11], [36, 152, 0, 10], [32, 108, 4, 9]]).map((w) => tube(w, c.body, c.light)),
  ...side([[32, 100, 4, 15], [30, 74, 8, 19], [32, 52, 6, 11]]).map((w) => tube(w, c.body, c.light, { blend: 4 })),
  ...side([[24, 80, 26, 5], [38, 76, 26, 5], [30, 62, 24, 4.4], [32, 94, 20, 4]]).flatMap((w) => w.map(([x, y, z, r]) => ball(x, y, z, r, c.sucker, { blend: 1 }))),
  tube([[128, 18, -6, 9], [128, 50, 0, 32], [128, 100, 2, 50], [128, 140, 0, 46]], c.body, c.body, { flat: 0.85 }),
  tube([[112, 50, 0, 6], [102, 76, 0, 9], [100, 98, 0, 6]], c.light, undefined, { paint: true, soft: 7 }),
  ...[[140, 62, 7], [156, 84, 9], [134, 88, 5]].map(([x, y, r]) => ball(x, y, 0, r, c.dark, { paint: true, soft: 2 })),
  tube([[104, 172, 6, 38], [152, 172, 6, 38]], c.body, c.body, { blend: 6, flat: 0.9 }),
  ...eye(96, 152, 40, 29, { look: [0.06, 0.04], size: 0.42 }), ...eye(160, 152, 40, 29, { look: [-0.06, 0.04], size: 0.42 }),
  tube([[116, 192, 38, 10], [128, 189, 40, 11], [140, 192, 38, 10]], c.ink, undefined, { gloss: 0.4, flat: 0.5 }),
  ball(128, 198, 0, 7, c.tongue, { paint: true }),
], c, c.body, { stares: 1.1 });
