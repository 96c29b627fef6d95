// The golden flower: a fish whose tail and fins are the petals of a great blossom. It holds three cards close, and knows that they are good.
import { ball, eye, GOLD, ground, lid, METAL, oval, swimmer, tube } from '../shapes.mjs';
export const palettes = {
  plain: { skin: '#f0288c', light: '#ff86b8', belly: '#ffe0ec', petal: '#ff5a00', petalTip: '#ffe030', heart: '#e02a1c', stamen: '#fff4b0', leaf: '#149a34', leafTip: '#8ae83c', iris: '#18a890', ink: '#5a0838' },
  gold: { skin: GOLD.main, light: GOLD.light, belly: GOLD.belly, petal: '#c00434', petalTip: '#ff5a68', heart: GOLD.main, stamen: '#fff8c8', leaf: '#0e8a3a', leafTip: '#6edc4a', iris: '#d0300c', ink: GOLD.ink, ...METAL },
};
const radians = (degrees) => (degrees * Math.PI) / 180;
const away = ([x, y], degrees, far) => [x + Math.cos(radians(degrees)) * far, y + Math.sin(radians(degrees)) * far];
/** So many degrees, evenly all around. */
const around = (count, first = 0) => Array.from({ length: count }, (_, i) => first + (i * 360) / count);
/** A card from behind, with a flower on it: nobody knows yet what it is. */
function card(x, y, degrees, z) {
  const to = ([px, py]) => away(away([x, y], degrees, px), degrees + 90, py);
  const sheet = (w, h, r) => [[1, -1, -90], [1, 1, 0], [-1, 1, 90], [-1, -1, 180]].flatMap(([sx, sy, from]) => [0, 30, 60, 90].map((turn) => to(away([sx * (w - r), sy * (h - r)], from + turn, r))));
  const seal = to([0, 6]);
  const painted = { paint: true, metal: 0 };
  return [
    { area: sheet(25, 37, 8), sharp: true, z, round: 4, colour: '#ffa800', tip: '#ffd83a', gloss: 1.6 },
    { area: sheet(20.5, 32.5, 5), sharp: true, z: z + 4, round: 3, colour: '#3a6cf0', tip: '#2444c8', gloss: 0.8, metal: 0 },
    { area: oval(...seal, 14, 14), colour: '#ffd23a', ...painted },
    ...around(5, degrees - 90).map((turn) => ({ area: oval(...away(seal, turn, 6.4), 5.2, 5.2), colour: '#f0206c', ...painted })),
    { area: oval(...seal, 3.6, 3.6), colour: '#fff4b0', ...painted },
  ];
}
/** The blossom on its head, and how far its petals reach. */
const [BLOSSOM, REACH] = [[122, 68], 34];
export const layers = (c) => {
  const trunk = [tube([[60, 128, 0, 45], [100, 124, 0, 58], [142, 126, -6, 45], [178, 130, -14, 23], [198, 130, -16, 15]], c.skin, c.skin, { flat: 0.85 })], high = ground(trunk);
  /** A petal from one place to another; its end is the lighter part. */
  const petal = (from, to, z, r, more) => tube([[0, 0.42], [0.4, 0.84], [0.74, 1], [0.95, 0.62]].map(([far, fat]) => [...[0, 1].map((k) => from[k] + (to[k] - from[k]) * far), z - far * 4, r * fat]), c.petal, c.petalTip, { flat: 0.55, gloss: 1.1, blend: 2, ...more });
  const leaf = (x, y, z, degrees, long, fat) => tube([[0, 0.4], [0.3, 0.95], [0.6, 0.95], [0.9, 0.4], [1.05, 0.05]].map(([far, r]) => [...away([x, y], degrees, far * long), z, r * fat]), c.leaf, c.leafTip, { flat: 0.5, gloss: 1.1, blend: 2 });
  const near = [64, 112, high(64, 112) - 18, 28];
  return swimmer([
    // the tail and the fin on its back are petals, too
    ...[[-66, 82, 21, -36], [66, 82, 21, -36], [-35, 72, 21, -29], [35, 72, 21, -29], [0, 62, 19, -22]].map(([degrees, long, r, z]) => petal([186, 130], away([184, 130], degrees, long), z, r)),
    petal([166, 108], [196, 62], -34, 15), petal([150, 100], [180, 36], -30, 19), petal([132, 94], [154, 18], -26, 21),
    ...trunk,
    tube([[40, 172, 0, 30], [100, 186, 0, 38], [160, 164, 0, 18]], c.belly, c.belly, { paint: true, soft: 22 }),
    ...[[132, 116], [132, 142], [150, 104], [150, 129], [167, 118], [167, 141]].map(([x, y]) => tube([[x - 5, y - 12, 0, 1.4], [x + 5, y - 6, 0, 2.8], [x + 5, y + 6, 0, 2.8], [x - 5, y + 12, 0, 1.4]], c.light, c.light, { paint: true, soft: 1 })),
    ...card(66, 200, 24, -52), ...card(104, 212, 2, -46), ...card(142, 202, -20, -40),
    // it holds them with a leaf
    leaf(126, 148, 44, 118, 52, 17), leaf(128, 150, 48, 66, 44, 15),
    ...around(6, 20).map((turn, i) => petal(BLOSSOM, away(BLOSSOM, turn, REACH), 40 + (i % 2) * 3, 15)),
    ball(...BLOSSOM, 50, 13, c.heart, { flat: 0.7, gloss: 1.3 }),
    ...around(5).map((turn) => ball(...away(BLOSSOM, turn, 7), 59, 3, c.stamen, { gloss: 1.5 })),
    // the grin gives the hand away
    tube([[22, 142, 0, 2], [34, 152, 0, 6], [56, 156, 0, 9.5], [78, 150, 0, 9], [92, 138, 0, 3]], c.ink, c.ink, { paint: true, smile: true }),
    tube([[34, 149, 0, 2.5], [54, 153, 0, 5.5], [74, 148, 0, 5.5], [86, 141, 0, 2.5]], '#ffffff', '#ffffff', { paint: true, metal: 0, smile: true }),
    // who is hit has no good hand
    tube([[38, 159, 0, 8], [53, 154, 0, 10], [70, 160, 0, 9], [38, 159, 0, 8]], c.ink, c.ink, { paint: true, cry: true }), ball(55, 164, 0, 5.5, '#ff6a8a', { paint: true, metal: 0, cry: true }),
    ...eye(...near, { iris: c.iris, look: [-0.16, 0.1], size: 0.68 }), ...lid(...near, c.light, 0.3, 0.16),
  ], c, c.skin, { stares: 0.98 });
};
