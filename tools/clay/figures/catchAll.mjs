// The catch-all: each holds the next one by its tail, so that whoever catches one has them all. The ring turns; in its bubble swims the fish whose like it takes along.
import { ball, eye, polished, tube } from '../shapes.mjs';
export const palettes = { plain: { skin: '#ffb000', light: '#ffe24e', belly: '#fff2a8', fin: '#ff3c1c', tip: '#ff9a2c', mouth: '#8a1030', iris: '#1a0c30', glass: '#7ae0ff', gloss: 1.4 } };
const COUNT = 5, FAR = 97, STEP = 360 / COUNT;
export const layers = (c) => {
  /** On the ring: degrees behind the snout of one, and outwards. */
  const at = (one, behind, out, z, r) => { const a = ((one * STEP - 118 + behind) * Math.PI) / 180; return [128 + Math.cos(a) * (FAR + out), 128 + Math.sin(a) * (FAR + out), z, r]; };
  const each = (those) => Array.from({ length: COUNT }, (_, i) => those(i)).flat();
  /** All have their eyes on the one in the middle. */
  const inwards = (i) => { const [x, y] = at(i, 13, 7); return [(128 - x) / 330, (128 - y) / 330]; };
  const fish = each((i) => [
    tube([at(i, 16, 12, -6, 9), at(i, 27, 19, -8, 8), at(i, 40, 20, -10, 3)], c.fin, c.tip, { flat: 0.7, blend: 3 }),
    tube([at(i, 4, 0, 8, 15), at(i, 17, 0, 4, 24), at(i, 34, 0, -4, 18), at(i, 54, 0, -12, 7)], c.skin, c.skin, { flat: 0.9 }),
    tube([at(i, 8, -10, 12, 9), at(i, 20, -14, 13, 11), at(i, 36, -9, 2, 8)], c.belly, c.belly, { blend: 9 }),
  ]);
  return {
    glass: [
      ball(128, 128, 0, 84, c.glass, { gloss: 0.4, glow: 0.4 }), ball(128, 128, 0, 83, c.glass, { fade: true }),
      tube([0, 0.5, 1, 1.5, 2, 2.5, 3].map((t) => [128 + Math.cos(3.35 + t * 0.32) * 65, 128 + Math.sin(3.35 + t * 0.32) * 65, 84, 0.6 + 4.4 * Math.sin((t / 3) * Math.PI)]), '#ffffff', '#ffffff', { glow: 1 }), ball(176, 170, 84, 4, '#ffffff', { glow: 1 }),
    ],
    ring: polished([
      ...fish,
      ...each((i) => [
        ball(...at(i, 1, -2, 0, 12), c.mouth, { paint: true, gloss: 0.3 }),
        tube([at(i, 23, -4, 24, 6), at(i, 32, -9, 25, 7), at(i, 40, -11, 20, 3)], c.fin, c.tip, { blend: 2, flat: 0.7 }),
        ...eye(...at(i, 13, 7, 19, 13), { iris: c.iris, look: inwards(i), size: 0.62 }),
      ]),
      // tails, each between the teeth of the next
      ...each((i) => [
        tube([at(i, 51, 0, -6, 5), at(i, 59, 0, 2, 11), at(i, 66, 0, 12, 13), at(i, 72, 0, 20, 7), at(i, 74, 0, 20, 5)], c.fin, c.tip, { flat: 0.55 }),
        ...[-1, 0, 1].map((side) => tube([at(i, 57, side * 3, 0, 0.6), at(i, 63, side * 6, 0, 1.5), at(i, 69, side * 5, 0, 0.6)], c.mouth, c.mouth, { paint: true, soft: 1 })),
      ]),
    ], c),
  };
};
