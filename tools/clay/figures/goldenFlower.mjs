// The golden flower: it holds three cards, thinks that nobody sees them, and keeps a straight face. Its tail is the flower. The greater one has a flush.
import { ball, eye, GOLD, ground, lid, METAL, swimmer, tube } from '../shapes.mjs';
export const palettes = {
  plain: { skin: '#f0288c', light: '#ff86b8', belly: '#ffe0ec', lid: '#b80c68', petal: '#ff5a00', petalTip: '#ffe030', heart: '#e02a1c', stamen: '#fff4b0', iris: '#18a890', ink: '#5a0838', suits: ['spade', 'diamond', 'heart'] },
  gold: { skin: GOLD.main, light: GOLD.light, belly: GOLD.pale, lid: GOLD.deep, petal: '#b80430', petalTip: '#ff7a86', heart: '#b80c30', stamen: GOLD.pale, iris: '#d0300c', ink: GOLD.ink, suits: ['heart', 'heart', 'heart'], ...METAL },
};
const SUITS = {
  heart: Array.from({ length: 24 }, (_, i) => { const a = (i * Math.PI) / 12; return [Math.sin(a) ** 3, -(13 * Math.cos(a) - 5 * Math.cos(2 * a) - 2 * Math.cos(3 * a) - Math.cos(4 * a)) / 16]; }),
  diamond: [[0, -1.15], [0.85, 0], [0, 1.15], [-0.85, 0]],
};
SUITS.spade = [...SUITS.heart.map(([x, y]) => [x, -y * 0.9 - 0.1])];
export const layers = (c) => {
  const card = (x, y, degrees, z, suit) => {
    const a = (degrees * Math.PI) / 180, to = ([px, py]) => [x + px * Math.cos(a) - py * Math.sin(a), y + px * Math.sin(a) + py * Math.cos(a)];
    const sheet = (w, h, r) => [[1, -1, -90], [1, 1, 0], [-1, 1, 90], [-1, -1, 180]].flatMap(([sx, sy, from]) => [0, 30, 60, 90].map((d) => { const t = ((from + d) * Math.PI) / 180; return to([sx * (w - r) + Math.cos(t) * r, sy * (h - r) + Math.sin(t) * r]); }));
    const mark = (px, py, size) => [{ area: SUITS[suit].map(([u, v]) => to([px + u * size, py + v * size])), sharp: true, colour: suit === 'spade' ? '#241444' : '#f01834', paint: true, gloss: 0.6, metal: 0 }, ...(suit === 'spade' ? [{ area: [[0, 0.2], [0.5, 1.2], [-0.5, 1.2]].map(([u, v]) => to([px + u * size, py + v * size])), sharp: true, colour: '#241444', paint: true, gloss: 0.6 }] : [])];
    return [
      { area: sheet(31, 46, 9), sharp: true, z, round: 5, colour: '#ffa800', tip: '#ffd83a', gloss: 1.6 },
      { area: sheet(26, 41, 6), sharp: true, z: z + 4.4, round: 3, colour: '#fffdf4', tip: '#fffdf4', gloss: 0.8, metal: 0 },
      ...mark(0, -15, 18),
    ];
  };
  const [fx, fy] = [200, 172];
  const trunk = [tube([[86, 160, 0, 74], [114, 162, -4, 66], [152, 168, -16, 30], [180, 172, -20, 15]], c.skin, c.skin, { flat: 0.8 })], high = ground(trunk);
  const eyes = [[34, 140, high(34, 140) - 8, 21], [76, 134, high(76, 134) - 12, 31]];
  return swimmer([
    ...card(66, 60, -24, -46, c.suits[0]), ...card(110, 50, 2, -40, c.suits[1]), ...card(154, 64, 28, -34, c.suits[2]),
    // the flower
    ...[3, 2, 4, 1, 0].flatMap((i, k) => [-0.27, 0.27, 0].map((by) => { const a = ((i * 72 - 36) * Math.PI) / 180 + by, p = (d, z, r) => [fx + Math.cos(a) * d, fy + Math.sin(a) * d, z + k * 3, r]; return tube([p(4, -28, 5), p(20, -20, 9), p(by ? 36 : 41, -19, 11), p(by ? 38 : 43, -20, 10)], c.petal, c.petalTip, { flat: 0.7, gloss: 1.1, blend: by === -0.27 ? 0 : 6 }); })),
    ball(fx, fy, -4, 11, c.heart, { blend: 6, flat: 0.6 }),
    tube([[fx, fy, 4, 4], [fx + 12, fy - 10, 14, 4], [fx + 26, fy - 12, 16, 4]], c.stamen, c.stamen), ...[[24, -18], [31, -12], [26, -6]].map(([x, y]) => ball(fx + x, fy + y, 18, 4, c.stamen)),
    ...trunk,
    tube([[66, 218, 0, 36], [104, 222, 0, 36], [146, 204, 0, 20]], c.belly, c.belly, { paint: true, soft: 26 }),
    // a petal for a fin
    tube([[108, 178, 54, 10], [132, 184, 56, 18], [150, 194, 48, 12]], c.petal, c.petalTip, { flat: 0.6, blend: 2 }),
    // not a muscle moves
    tube([[28, 184, 0, 2], [46, 190, 0, 4], [70, 187, 0, 4], [84, 176, 0, 2.4]], c.ink, c.ink, { paint: true }),
    ...eyes.flatMap((e, i) => [...eye(...e, { iris: c.iris, look: [0.2, -0.06], size: 0.62 }), ...lid(...e, c.lid, 0.36, i ? -0.1 : 0.1)]),
  ], c, c.lid);
};
