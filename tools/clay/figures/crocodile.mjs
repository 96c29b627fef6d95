// The crocodile, from above: it plays the log, and cannot help grinning.
import { ball, eye, fine, GOLD, ground, lid, METAL, moved, swimmer, tube } from '../shapes.mjs';

export const palettes = {
  plain: { skin: '#2fae4e', skin2: '#7fd84a', far: '#1a7a48', plate: '#ffd23a', tooth: '#fffdf0', iris: '#ffb010', nose: '#10502c' },
  gold: { skin: GOLD.main, skin2: GOLD.light, far: GOLD.dark, plate: '#12b460', tooth: '#fffbe8', iris: '#12a050', nose: GOLD.ink, ...METAL },
};
export const layers = (c) => {
  const back = [[112, 176, 0, 26], [156, 168, 2, 34], [188, 132, 2, 36], [180, 84, 0, 29], [136, 54, -2, 20], [86, 48, -4, 13], [44, 56, -6, 8], [18, 38, -8, 3]];
  const body = [tube(back, c.skin, c.skin)];
  const head = [tube([[116, 176, 2, 30], [88, 182, 12, 36]], c.skin, c.skin, { blend: 12 }), tube([[90, 182, 10, 31], [54, 198, 10, 24], [30, 206, 12, 22]], c.skin, c.skin2, { blend: 10 })];
  const on = ground([...body, ...head]);
  const leg = (x, y, a, b) => {
    const [kx, ky] = [x + Math.cos(a) * 26, y + Math.sin(a) * 26], [fx, fy] = [kx + Math.cos(b) * 18, ky + Math.sin(b) * 18];
    return [tube([[x, y, -10, 14], [kx, ky, -8, 12], [fx, fy, -10, 11]], c.far, c.skin), ...[-0.6, 0, 0.6].map((t) => tube([[fx, fy, -8, 6], [fx + Math.cos(b + t) * 15, fy + Math.sin(b + t) * 15, -10, 3.4]], c.skin, c.skin2))];
  };
  const spine = fine(back, 13).slice(3, 12);
  return swimmer(moved([
    ...leg(150, 192, 1.2, 2.2), ...leg(140, 146, -2.4, -3.4), ...leg(194, 92, -1.1, 0.2), ...leg(158, 92, 2.6, 1.6),
    ...body,
    ...spine.flatMap(([x, y, z, r], i) => {
      const [a, b] = [spine[Math.max(0, i - 1)], spine[Math.min(spine.length - 1, i + 1)]], d = Math.hypot(b[0] - a[0], b[1] - a[1]), [nx, ny] = [-(b[1] - a[1]) / d, (b[0] - a[0]) / d];
      return (r > 16 ? [-0.5, 0, 0.5] : [0]).map((s) => ball(x + nx * r * s, y + ny * r * s, z + r * Math.sqrt(1 - s * s) - 1, r * 0.23 + 1, c.plate));
    }),
    ...[[20, 188], [36, 180], [52, 173], [32, 227], [50, 223], [68, 216]].map(([x, y], i) => tube([[x, y, 6, 8], [x - 3, y + (i < 3 ? -12 : 12), 4, 1.6]], c.tooth)),
    ...head,
    ...[[22, 196], [26, 213]].flatMap(([x, y]) => [ball(x, y, on(x, y) - 3, 6.5, c.skin2, { blend: 3 }), ball(x - 1, y, 0, 3.2, c.nose, { paint: true })]),
    ...eye(80, 160, on(84, 168) - 6, 18, { iris: c.iris, look: [-0.22, 0.04], size: 0.74, pupil: 0.7 }), ...eye(94, 200, on(92, 194) - 6, 18, { iris: c.iris, look: [-0.22, 0.04], size: 0.74, pupil: 0.7 }),
    ...lid(80, 160, on(84, 168) - 6, 18, c.skin2, 0.34, -0.1), ...lid(94, 200, on(92, 194) - 6, 18, c.skin2, 0.34, 0.1),
  ], 0, -13), c, c.skin);
};
