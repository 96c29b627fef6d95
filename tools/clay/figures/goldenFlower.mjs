// The golden flower: it holds three cards, thinks that nobody sees them, and can't keep a straight face. Its fins are the petals.
import { ball, eye, GOLD, ground, lid, METAL, swimmer, tube } from '../shapes.mjs';
export const palettes = {
  plain: { skin: '#f0288c', light: '#ff86b8', belly: '#ffe0ec', lid: '#b80c68', petal: '#ff5a00', petalTip: '#ffe030', heart: '#e02a1c', stamen: '#fff4b0', iris: '#18a890', ink: '#5a0838', brow: '#7a0848', suits: ['spade', 'diamond', 'heart'], ranks: 'AAA' },
  gold: { skin: GOLD.main, light: GOLD.light, belly: GOLD.pale, lid: GOLD.deep, petal: '#c00434', petalTip: '#ff5266', heart: '#b80c30', stamen: GOLD.pale, iris: '#d0300c', ink: GOLD.ink, brow: '#7a2400', suits: ['heart', 'spade', 'diamond'], ranks: 'AAA', ...METAL },
};
const SUITS = {
  heart: Array.from({ length: 24 }, (_, i) => { const a = (i * Math.PI) / 12; return [Math.sin(a) ** 3, -(13 * Math.cos(a) - 5 * Math.cos(2 * a) - 2 * Math.cos(3 * a) - Math.cos(4 * a)) / 16]; }),
  diamond: [[0, -1.15], [0.85, 0], [0, 1.15], [-0.85, 0]],
};
SUITS.spade = [...SUITS.heart.map(([x, y]) => [x, -y * 0.9 - 0.1])];
/** The strokes of each letter. */
const RANKS = {
  J: [[[-0.2, -1], [0.8, -1]], [[0.4, -1], [0.4, 0.5], [0.1, 0.95], [-0.4, 0.95], [-0.7, 0.5]]],
  Q: [Array.from({ length: 13 }, (_, i) => [Math.sin((i * Math.PI) / 6) * 0.75, -Math.cos((i * Math.PI) / 6) * 0.95]), [[0.1, 0.3], [0.85, 1.15]]],
  K: [[[-0.6, -1], [-0.6, 1]], [[0.65, -1], [-0.5, 0.15]], [[-0.15, -0.15], [0.7, 1]]],
  A: [[[-0.75, 1], [0, -1], [0.75, 1]], [[-0.45, 0.35], [0.45, 0.35]]],
};
/** The area of a stroke from one point to the next. */
const stroke = ([x, y], [u, v], wide) => { const d = Math.hypot(u - x, v - y), [a, b] = [((u - x) / d) * wide, ((v - y) / d) * wide]; const [e, f] = [a / 4, b / 4]; return [[x - e - b, y - f + a], [u + e - b, v + f + a], [u + e + b, v + f - a], [x - e + b, y - f - a]]; };
export const layers = (c) => {
  const card = (x, y, degrees, z, suit, rank) => {
    const a = (degrees * Math.PI) / 180, to = ([px, py]) => [x + px * Math.cos(a) - py * Math.sin(a), y + px * Math.sin(a) + py * Math.cos(a)];
    const sheet = (w, h, r) => [[1, -1, -90], [1, 1, 0], [-1, 1, 90], [-1, -1, 180]].flatMap(([sx, sy, from]) => [0, 30, 60, 90].map((d) => { const t = ((from + d) * Math.PI) / 180; return to([sx * (w - r) + Math.cos(t) * r, sy * (h - r) + Math.sin(t) * r]); }));
    const mark = (px, py, size) => [{ area: SUITS[suit].map(([u, v]) => to([px + u * size, py + v * size])), sharp: true, colour: suit === 'spade' ? '#241444' : '#f01834', paint: true, gloss: 0.6, metal: 0 }, ...(suit === 'spade' ? [{ area: [[0, 0.2], [0.5, 1.2], [-0.5, 1.2]].map(([u, v]) => to([px + u * size, py + v * size])), sharp: true, colour: '#241444', paint: true, gloss: 0.6 }] : [])];
    return [
      { area: sheet(31, 46, 9), sharp: true, z, round: 5, colour: '#ffa800', tip: '#ffd83a', gloss: 1.6 },
      { area: sheet(26, 41, 6), sharp: true, z: z + 4.4, round: 3, colour: '#fffdf4', tip: '#fffdf4', gloss: 0.8, metal: 0 },
      ...RANKS[rank].flatMap((line) => line.slice(1).map((end, i) => ({ area: stroke(line[i], end, 0.26).map(([u, v]) => to([u * 12 - 9, v * 13 - 21])), sharp: true, colour: suit === 'spade' ? '#241444' : '#e0102c', paint: true, gloss: 0.6, metal: 0 }))),
      ...mark(-6, 6, 11),
    ];
  };
  const trunk = [tube([[84, 164, 0, 76], [112, 166, -2, 66], [158, 172, -12, 36], [192, 174, -18, 16]], c.skin, c.skin, { flat: 0.8 })], high = ground(trunk);
  /** A petal from its root; `fat` is its widest part. */
  const petal = (x, y, z, degrees, long, fat, more) => {
    const a = (degrees * Math.PI) / 180, at = (far, r) => [x + Math.cos(a) * far * long, y + Math.sin(a) * far * long, z, r * fat];
    return tube([at(0, 0.4), at(0.45, 0.86), at(0.78, 1), at(0.94, 0.72)], c.petal, c.petalTip, { flat: 0.6, gloss: 1.1, blend: 2, ...more });
  };
  const eyes = [[36, 142, high(36, 142) - 10, 27], [88, 134, high(88, 134) - 14, 40]];
  return swimmer([
    ...card(66, 58, -24, -56, c.suits[0], c.ranks[0]), ...card(114, 48, 2, -50, c.suits[1], c.ranks[1]), ...card(162, 62, 28, -44, c.suits[2], c.ranks[2]),
    // a tail of petals
    ...[[4, 40, 15], [-32, 56, 18], [38, 56, 18], [-62, 74, 20], [66, 72, 20]].map(([a, long, fat], i) => petal(194, 172, -30 + i * 2, a, long, fat)),
    ...trunk,
    tube([[62, 226, 0, 40], [108, 234, 0, 40], [156, 212, 0, 22]], c.belly, c.belly, { paint: true, soft: 26 }),
    // fins of them, below and at its side
    petal(146, 200, -26, 62, 44, 15),
    // the flower's heart, where the tail begins
    ...[[191, 154], [198, 172], [191, 190]].map(([x, y]) => ball(x, y, 2, 8, c.stamen, { gloss: 1.5 })),
    petal(132, 182, 56, 66, 52, 17), petal(136, 178, 58, 32, 52, 17),
    // the grin gives the hand away
    tube([[24, 190, 0, 2], [44, 200, 0, 7], [70, 199, 0, 12], [98, 186, 0, 13], [114, 172, 0, 4]], c.ink, c.ink, { paint: true }),
    tube([[44, 196, 0, 3], [66, 195, 0, 6.5], [92, 184, 0, 7.5], [106, 175, 0, 4]], '#ffffff', '#ffffff', { paint: true, metal: 0 }),
    ...eyes.flatMap((e, i) => [...eye(...e, { iris: c.iris, look: [0.2, -0.06], size: 0.62 }), ...lid(...e, c.lid, i ? 0.2 : 0.36, i ? -0.1 : 0.1)]),
    // and so does a brow
    tube([[14, 112, high(36, 142) + 14, 4], [34, 110, high(36, 142) + 18, 7], [54, 120, high(36, 142) + 16, 4]], c.brow, c.brow),
    tube([[56, 98, high(88, 134) + 14, 5], [84, 84, high(88, 134) + 18, 9], [122, 96, high(88, 134) + 14, 4]], c.brow, c.brow),
  ], c, c.lid);
};
