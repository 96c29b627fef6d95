// The turtle chancellor: a thousand years in office; he has seen them all come, and go.
import { ball, egg, eye, flame, framed, ground, lids, squeezedEye, struck, tube, turned } from '../shapes.mjs';

export const palettes = { plain: { skin: '#8cc84a', light: '#c4ec7c', deep: '#4a8a30', shell: '#0c7a78', plate: '#20b49a', shine: '#6ae4c0', trim: '#ffb400', pale: '#ffe45c', belly: '#ffe9a8', hair: '#ffffff', shade: '#cfe0f4', hat: '#43188c', hatTip: '#7a3cd8', red: '#e8183c', iris: '#3a7ae8', ink: '#24401c' } };
const parts = (c) => {
  const dome = [{ way: egg(218, 160, 0, 104, 76, 0.14), colour: c.shell }, { way: egg(214, 144, 10, 88, 66, 0.14), colour: c.shell, blend: 10 }];
  const up = ground(dome);
  // hexagons, golden between them, narrower where the shell turns away
  const to = (p, q) => { const d = Math.hypot(p, q) || 1e-6, k = Math.sin(Math.min(1.5, d)) / d, [u, v] = [p * k * 99, q * k * 72]; return [214 + u * 0.99 - v * 0.14, 146 + v * 0.99 + u * 0.14]; };
  const S = 0.46, centres = [-2, -1, 0, 1, 2].flatMap((j) => [-2, -1, 0, 1, 2].map((i) => [(i + (j % 2 ? 0.5 : 0)) * S * 1.732 - 0.06, j * S * 1.5])).filter(([p, q]) => Math.hypot(p, q) < 1.16);
  const plates = [
    ...centres.flatMap(([p, q]) => { const [x, y] = to(p, q), flat = Math.cos(Math.hypot(p, q)), r = 28 * Math.sqrt(flat), n = r * Math.max(0.35, flat), a = Math.atan2(q * 72, p * 99), z = up(x, y); return [{ way: egg(x, y, z - r * 0.42, n, r, a), colour: c.plate, flat: 0.66, blend: 5 }, { way: egg(x - 3, y - 4, z - 4, n * 0.5, r * 0.5, a), colour: c.shine, flat: 0.5, blend: 8 }]; }),
    ...centres.map(([p, q]) => tube(Array.from({ length: 19 }, (_, i) => { const k = Math.floor(i / 3) , t = (i % 3) / 3, at = (n) => [p + S * Math.sin((n * Math.PI) / 3), q + S * Math.cos((n * Math.PI) / 3)], [[a, b], [e, f]] = [at(k), at(k + 1)], [x, y] = to(a + (e - a) * t, b + (f - b) * t); return [x, y, up(x, y) + 2, 3]; }), c.trim, c.trim, { gloss: 1.7 })),
  ];
  const great = (lumps) => turned(lumps, 132, 184, 0, 1.56);
  const body = [
    // his neck comes out of the shell
    ...great([tube([[138, 176, 0, 15], [116, 164, 4, 20], [98, 146, 6, 20]], c.skin, c.skin), ...[[116, 160, 5], [122, 171, 4], [108, 170, 3.5]].map(([x, y, r]) => ball(x, y, 0, r, c.deep, { paint: true }))]),
    tube([[140, 206, 0, 34], [210, 222, 0, 36], [290, 212, -6, 26]], c.belly, c.belly, { groove: [7, 2] }),
    ...dome,
    ...plates,
    tube([[116, 168, 20, 12], [140, 200, 40, 14], [190, 222, 50, 15], [250, 224, 46, 15], [300, 204, 30, 13], [324, 172, 10, 10]], c.trim, c.pale, { gloss: 1.6, flat: 0.7 }),
  ];
  const paddle = (way, spots) => [tube(way, c.skin, c.light, { flat: 0.6 }), ...spots.map(([x, y, r]) => ball(x, y, 0, r, c.deep, { paint: true }))];
  const flipper = paddle([[176, 206, 50, 21], [166, 238, 62, 27], [176, 274, 62, 22], [204, 306, 56, 7]], [[166, 228, 7], [158, 246, 5], [178, 250, 6], [172, 268, 4.5]]);
  const farFlipper = [tube([[150, 216, -20, 20], [128, 246, -20, 24], [124, 280, -20, 18], [140, 308, -20, 6]], c.deep, c.skin, { flat: 0.6 })];
  const tail = [tube([[306, 198, -10, 14], [340, 202, -12, 8], [362, 192, -14, 1]], c.skin, c.light)];
  const rearFlipper = paddle([[292, 208, -4, 20], [318, 236, -4, 22], [346, 258, -6, 14], [362, 270, -8, 4]], [[318, 232, 5], [332, 246, 4]]);
  const skull = [{ way: egg(86, 130, 18, 48, 42), colour: c.skin }, tube([[62, 142, 24, 28], [42, 144, 26, 20]], c.skin, c.light, { blend: 10 })];
  const high = ground(skull);
  const eyes = [[90, 124, high(90, 124) - 10, 23], [43, 122, high(46, 122) + 2, 18]];
  const ring = (x, y, z, r, t) => tube(Array.from({ length: 13 }, (_, i) => [x + Math.cos((i * Math.PI) / 6) * r, y + Math.sin((i * Math.PI) / 6) * r, z, t]), c.trim, c.pale, { gloss: 2 });
  const beard = (x, y, a, l, b, r, z, more) => ({ way: flame(x, y, a, l, b, r, z, 4), colour: c.hair, tip: c.shade, groove: [9, 1.8], gloss: 0.6, ...more });
  const spectacles = [ring(90, 125, 80, 26, 2.8), ring(43, 124, 72, 20.5, 2.6), tube([[116, 124, 78, 2.6], [136, 130, 40, 2.4]], c.trim)];
  const squeezed = [...eyes.flatMap((it, i) => squeezedEye(it, i ? 1 : -1, c.light, c.ink, 0.16)), ...spectacles];
  const head = [
    ...skull,
    tube([[34, 154, 0, 1], [52, 164, 0, 2.6], [76, 162, 0, 2.6], [92, 154, 0, 1]], c.ink, c.ink, { paint: true }),
    ...eye(...eyes[1], { iris: c.iris, size: 0.66, look: [-0.16, 0.06] }), ...eye(...eyes[0], { iris: c.iris, size: 0.66, look: [-0.2, 0.06] }),
    tube([[70, 112, 70, 4], [89, 104, 76, 7], [110, 112, 70, 4]], c.light, c.light, { brow: true }), tube([[28, 110, 56, 3], [42, 103, 62, 5.6], [58, 110, 60, 3]], c.light, c.light, { brow: true }),
    ...spectacles,
  ];
  // brows that have gone on growing
  const brow = [beard(78, 92, 0, 72, 0.6, 10, 74)], farBrow = [beard(46, 92, 3, 46, -0.8, 8, 62)];
  // with a moustache
  const beards = [
    beard(82, 176, 1.5, 62, -0.5, 14, 34), beard(66, 176, 1.7, 76, -0.5, 14, 40), beard(50, 170, 1.9, 60, -0.6, 12, 42),
    beard(56, 156, 0.5, 64, 0.5, 10, 58), beard(44, 156, 2.3, 48, -0.6, 9, 50),
  ];
  const hat = [
    // its wings nod at every word
    tube([[124, 82, 4, 4], [150, 78, 4, 4]], c.trim), tube([[148, 78, 4, 8], [164, 75, 4, 13], [180, 72, 4, 14], [188, 71, 4, 12]], c.hat, c.hatTip, { flat: 0.5 }), ball(178, 72, 12, 7, c.trim, { flat: 0.5, gloss: 1.7 }),
    tube([[46, 82, 4, 4], [24, 78, 4, 4]], c.trim), tube([[24, 78, 4, 8], [12, 75, 4, 12], [-4, 72, 4, 13], [-10, 71, 4, 11]], c.hat, c.hatTip, { flat: 0.5 }), ball(-2, 72, 12, 6.5, c.trim, { flat: 0.5, gloss: 1.7 }),
    tube([[88, 54, -4, 22], [112, 52, -4, 24]], c.hat, c.hatTip), tube([[90, 42, -4, 17], [112, 38, -4, 19]], c.hat, c.hatTip, { blend: 5 }),
    tube([[64, 78, 20, 20], [108, 80, 20, 22]], c.hat, c.hatTip, { blend: 2 }), tube([[50, 68, 26, 3.4], [74, 64, 38, 3.6], [104, 64, 38, 3.6], [130, 68, 24, 3.4]], c.trim, c.pale, { gloss: 1.7 }),
    tube([[42, 90, 30, 6], [66, 98, 46, 8], [100, 98, 46, 8], [130, 88, 26, 6]], c.trim, c.pale, { gloss: 1.7 }),
    ball(74, 76, 42, 12, c.trim, { gloss: 1.8, flat: 0.5 }), ball(73, 75, 48, 8, c.red, { gloss: 2.2, glow: 0.2, flat: 0.7 }),
  ];
  return {
    farFlipper, tail, rearFlipper, body, flipper, head: great(head), gasp: great(struck(head)),
    lid: great(lids(head, c.light, c.ink)), squeezed: great(squeezed), beard: great(beards), farBrow: great(farBrow), brow: great(brow), hat: great(hat),
  };
};
export const hidden = ['squeezed'];
export const { size, layers, joints } = framed(parts, palettes, {
  farFlipper: [148, 212, 'body'], tail: [296, 200, 'body'], rearFlipper: [290, 206, 'tail'], body: [218, 180], flipper: [174, 204, 'body'],
  head: [134, 186, 'body'], gasp: [134, 186, 'head'], lid: [0, 0, 'head'], squeezed: [0, 0, 'head'],
  beard: [20, 146, 'head'], farBrow: [-2, 50, 'head'], brow: [48, 50, 'head'], hat: [80, 76, 'head'],
});
/** Right, down, degrees clockwise and size of each layer at the end of a movement, and how many degrees soft ones arch. */
export const poses = {
  // a long stroke with both front flippers lifts him; the rear ones, which hang on his tail, follow
  swim: { body: [0, -5, 2], flipper: [0, 0, 36, 1, 22], farFlipper: [0, 0, 32, 1, 20], tail: [0, 0, 7], rearFlipper: [0, 0, 20, 1, 16], head: [0, 0, 3], hat: [0, -1, -3] },
  // he ducks towards his shell; his hat jumps, and his beard flies
  hit: {
    body: [12, 4, 6], flipper: [0, 0, -34], farFlipper: [0, 0, 40], rearFlipper: [0, 0, -20],
    head: [40, 16, 8, 0.9], hat: [6, -34, 16], beard: [0, 0, 50, 1, 50], farBrow: [0, 14, -14], brow: [0, 14, 14],
  },
  // and comes out again: what do they take him for?
  scold: { head: [-12, 0, -6], hat: [-4, 3, -4], farBrow: [6, 34, 34, 1.3], brow: [-6, 36, -36, 1.3], flipper: [0, 0, 44] },
  win: { flipper: [0, 0, 30], head: [-4, -2, -6], hat: [0, -2, 4] },
  die: { body: [0, 0, 46], flipper: [0, 0, -50], farFlipper: [0, 0, 40], rearFlipper: [0, 0, -26], head: [22, 6, -32], hat: [0, -6, 8] },
};
