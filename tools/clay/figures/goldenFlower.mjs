// The golden flower: its tail is a blossom, and leaves are its fins. It holds three cards close, but can't keep a straight face.
import { ball, eye, GOLD, ground, lid, METAL, oval, swimmer, tube } from '../shapes.mjs';
export const palettes = {
  plain: { skin: '#f0288c', light: '#ff86b8', belly: '#ffe0ec', lid: '#b80c68', petal: '#ff5a00', petalTip: '#ffe030', heart: '#e02a1c', stamen: '#fff4b0', leaf: '#149a34', leafTip: '#8ae83c', iris: '#18a890', ink: '#5a0838', brow: '#7a0848' },
  gold: { skin: GOLD.main, light: GOLD.light, belly: GOLD.pale, lid: GOLD.deep, petal: '#c00434', petalTip: '#ff5266', heart: '#b80c30', stamen: GOLD.pale, leaf: '#0e8a3a', leafTip: '#6edc4a', iris: '#d0300c', ink: GOLD.ink, brow: '#7a2400', ...METAL },
};
/** The middle of the blossom, and how far its petals reach. */
const [BLOSSOM, REACH] = [[193, 166], 50];
const radians = (degrees) => (degrees * Math.PI) / 180;
const away = ([x, y], degrees, far) => [x + Math.cos(radians(degrees)) * far, y + Math.sin(radians(degrees)) * far];
/** So many degrees, evenly all around. */
const around = (count, first = 0) => Array.from({ length: count }, (_, i) => first + (i * 360) / count);
/** A card from behind, with a flower on it: nobody knows yet what it is. */
function card(x, y, degrees, z) {
  const to = ([px, py]) => away(away([x, y], degrees, px), degrees + 90, py);
  const sheet = (w, h, r) => [[1, -1, -90], [1, 1, 0], [-1, 1, 90], [-1, -1, 180]].flatMap(([sx, sy, from]) => [0, 30, 60, 90].map((turn) => to(away([sx * (w - r), sy * (h - r)], from + turn, r))));
  const seal = to([0, -8]);
  const painted = { paint: true, metal: 0 };
  return [
    { area: sheet(31, 46, 9), sharp: true, z, round: 5, colour: '#ffa800', tip: '#ffd83a', gloss: 1.6 },
    { area: sheet(26, 41, 6), sharp: true, z: z + 4.4, round: 3, colour: '#3a6cf0', tip: '#2444c8', gloss: 0.8, metal: 0 },
    { area: oval(...seal, 18, 18), colour: '#ffd23a', ...painted },
    ...around(5, degrees - 90).map((turn) => ({ area: oval(...away(seal, turn, 8), 6.4, 6.4), colour: '#f0206c', ...painted })),
    { area: oval(...seal, 4.5, 4.5), colour: '#fff4b0', ...painted },
  ];
}
export const layers = (c) => {
  const trunk = [tube([[84, 164, 0, 76], [112, 166, -2, 66], [158, 172, -12, 36], [192, 174, -18, 16]], c.skin, c.skin, { flat: 0.8 })], high = ground(trunk);
  const petal = (degrees, i) => tube([[0, 8], [0.45, 16], [0.78, 19], [0.94, 14]].map(([far, r]) => [...away(BLOSSOM, degrees, far * REACH), 14 + (i % 2) * 5, r]), c.petal, c.petalTip, { flat: 0.6, gloss: 1.1, blend: 2 });
  const leaf = (x, y, z, degrees, long, fat) => tube([[0, 0.3], [0.3, 0.9], [0.6, 0.95], [0.9, 0.4], [1.05, 0.05]].map(([far, r]) => [...away([x, y], degrees, far * long), z, r * fat]), c.leaf, c.leafTip, { flat: 0.6, gloss: 1.1, blend: 2 });
  const eyes = [[36, 142, high(36, 142) - 10, 27], [88, 134, high(88, 134) - 14, 40]];
  return swimmer([
    ...card(66, 58, -24, -56), ...card(114, 48, 2, -50), ...card(162, 62, 28, -44),
    ...trunk,
    tube([[62, 226, 0, 40], [108, 234, 0, 40], [156, 212, 0, 22]], c.belly, c.belly, { paint: true, soft: 26 }),
    ...around(8, 12).map(petal),
    ball(...BLOSSOM, 26, 20, c.heart, { flat: 0.7, gloss: 1.3 }),
    ...around(7).map((turn) => ball(...away(BLOSSOM, turn, 12), 40, 4.5, c.stamen, { gloss: 1.5 })),
    leaf(126, 188, 46, 24, 44, 15), leaf(118, 192, 56, 70, 50, 17),
    // the grin gives the hand away
    tube([[24, 190, 0, 2], [44, 200, 0, 7], [70, 199, 0, 12], [98, 186, 0, 13], [114, 172, 0, 4]], c.ink, c.ink, { paint: true }),
    tube([[44, 196, 0, 3], [66, 195, 0, 6.5], [92, 184, 0, 7.5], [106, 175, 0, 4]], '#ffffff', '#ffffff', { paint: true, metal: 0 }),
    ...eyes.flatMap((e, i) => [...eye(...e, { iris: c.iris, look: [0.2, -0.06], size: 0.62 }), ...lid(...e, c.lid, i ? 0.2 : 0.36, i ? -0.1 : 0.1)]),
    // and so does a brow
    tube([[14, 112, high(36, 142) + 14, 4], [34, 110, high(36, 142) + 18, 7], [54, 120, high(36, 142) + 16, 4]], c.brow, c.brow),
    tube([[56, 98, high(88, 134) + 14, 5], [84, 84, high(88, 134) + 18, 9], [122, 96, high(88, 134) + 14, 4]], c.brow, c.brow),
  ], c, c.lid);
};
