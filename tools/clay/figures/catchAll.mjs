// The catch-all: he is all mouth, and has never let go of anything. Whoever swims in his bubble is the one whose like he takes along.
import { ball, eye, fin, ring, swimmer, tooth, tube, turned } from '../shapes.mjs';
export const palettes = { plain: { skin: '#ff9a00', light: '#ffc23c', belly: '#ffe88a', fin: '#e8184c', tip: '#ff7a3c', lip: '#f0243c', throat: '#4c0a4c', water: '#3cb4f8', glass: '#b4f6ff', iris: '#7a28e0', lid: '#ffb02a', gloss: 1.2 } };
const [X, Y] = [128, 134];
export const layers = (c) => {
  const all = [
    // fins: the tail behind him, a comb, and two that paddle
    ...fin(214, 120, -50, [[248, 56], [260, 94], [252, 134]], 17, c.fin, c.tip),
    ...fin(124, 40, -40, [[88, 8], [118, -2], [150, 4]], 15, c.fin, c.tip),
    ball(X, Y, 0, 112, c.skin),
    tube([[66, 200, 20, 46], [X, 222, 30, 44], [190, 200, 20, 46]], c.belly, c.belly, { paint: true, soft: 22 }),
    // the mouth, and the bubble in it
    { way: [[X, Y, 0, 87]], colour: c.throat, dig: 70, gloss: 0.2 },
    ball(X, Y, 0, 74, c.water, { paint: true, soft: 4, glow: 0.8, gloss: 0.2 }),
    ball(X + 6, Y + 8, 0, 64, c.glass, { paint: true, soft: 44, glow: 0.9, gloss: 0.2 }),
    ...[[-42, 14], [-15, 17], [15, 17], [42, 14]].map(([dx, r]) => tooth(X + dx, Y - 74 + dx * dx * 0.008, 62, r, X + dx * 0.9, Y - 50 + dx * dx * 0.006)),
    ...[[-30, 12], [30, 12]].map(([dx, r]) => tooth(X + dx, Y + 76, 62, r, X + dx * 0.9, Y + 56)),
    { way: ring(X, Y, 70, 84, 11), colour: c.lip, gloss: 1.6 },
    ...fin(20, 154, 40, [[-2, 126], [-6, 160], [6, 190]], 14, c.fin, c.tip), ...fin(236, 166, 40, [[258, 146], [260, 180], [244, 204]], 14, c.fin, c.tip),
    ...eye(78, 40, 70, 33, { iris: c.iris, look: [0.06, 0.26], size: 0.6, ring: c.skin }),
    ...eye(158, 34, 74, 39, { iris: c.iris, look: [-0.12, 0.26], size: 0.6, ring: c.skin }),
  ];
  return swimmer(turned(all, 128, 128, 0, 0.89), c, c.lid);
};
