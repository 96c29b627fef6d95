// The chef: a tomcat with three stars, and no patience; whoever brings him the fish that he wants is paid.
import { ball, egg, eye, flame, framed, ground, lids, on, struck, tube } from '../shapes.mjs';

export const palettes = { plain: { fur: '#ff9a1c', light: '#ffc45a', deep: '#d0560a', muzzle: '#fff4e0', coat: '#ffffff', shade: '#dce8f8', red: '#e8183c', gold: '#ffb400', pale: '#ffe45c', mouth: '#7a0a28', tongue: '#ff6a8a', iris: '#38c44a', ink: '#4a1c0c', steel: '#b8cce4', bone: '#fff6e4', nose: '#ff5a7a' } };
const parts = (c) => {
  const skull = [{ way: egg(150, 172, 0, 84, 68), colour: c.fur }, tube([[104, 196, 10, 44], [198, 194, 10, 46]], c.fur, c.fur, { blend: 12 })];
  const up = ground(skull);
  const eyes = [[116, 158, up(116, 158) - 10, 21], [176, 156, up(176, 156) - 12, 25]];
  const body = [
    // tail
    tube([[208, 312, -6, 16], [262, 316, -4, 17], [290, 284, -4, 17], [280, 246, -4, 15], [292, 222, -6, 9]], c.fur, c.fur), ...[[270, 314], [291, 276], [281, 246]].map(([x, y]) => ball(x, y, 0, 9, c.deep, { paint: true })), tube([[281, 240, 0, 15], [292, 220, 0, 12]], c.muzzle, c.muzzle, { paint: true }),
    tube([[152, 246, 0, 50], [152, 292, 6, 62]], c.coat, c.coat, { gloss: 0.6 }),
    tube([[206, 256, 10, 24], [230, 292, 20, 22], [194, 312, 44, 18]], c.coat, c.shade, { gloss: 0.6 }), ball(184, 314, 56, 17, c.fur), ...[-1, 0, 1].map((i) => tube([[176, 313 + i * 8, 66, 6], [168, 313 + i * 9, 66, 5]], c.muzzle, c.muzzle, { blend: 1 })),
    ...[[132, 276], [134, 304], [166, 276], [168, 304]].map(([x, y]) => ball(x, y, 62, 6, c.gold, { gloss: 2 })),
    tube([[100, 240, 40, 13], [128, 256, 56, 15], [172, 256, 56, 15], [202, 238, 40, 13]], c.red, c.red, { groove: [7, 1.6] }), ball(142, 262, 66, 11, c.red), tube([[140, 268, 64, 7], [124, 290, 68, 12], [120, 296, 68, 8]], c.red, '#ff5a6a', { flat: 0.5 }), tube([[146, 268, 64, 7], [158, 288, 68, 12], [162, 294, 68, 8]], c.red, '#ff5a6a', { flat: 0.5 }),
  ];
  const ear = (x, y, x1, y1) => [tube([[x, y, 0, 30], [(x + x1) / 2, (y + y1) / 2, 0, 21], [x1, y1, -4, 4]], c.fur, c.deep, { flat: 0.6 }), tube([[x, y, 14, 16], [(x + x1) / 2, (y + y1) / 2, 14, 11], [x1, y1 + 6, 8, 1]], '#ff8a9a', '#ffc0c0', { flat: 0.4, blend: 2 })];
  const stripe = (way) => tube(way.map(([x, y, r]) => [x, y, 0, r]), c.deep, c.deep, { paint: true });
  const head = [
    ...ear(82, 128, 48, 74), ...ear(222, 126, 256, 70),
    ...[[74, 196, 2.7, 40], [72, 212, 2.4, 34], [230, 194, 0.4, 42], [228, 212, 0.8, 34]].map(([x, y, a, l]) => ({ way: flame(x, y, a, l, 0.2, 14, 10, 4), colour: c.fur, tip: c.light, groove: [7, 1.4], blend: 4 })),
    ...skull,
    ...[[[62, 168, 1], [80, 174, 5], [92, 176, 1]], [[64, 188, 1], [80, 190, 5], [90, 190, 1]], [[240, 166, 1], [222, 172, 5], [208, 174, 1]], [[240, 186, 1], [222, 189, 5], [212, 190, 1]], [[146, 112, 5], [146, 128, 4], [146, 140, 1]], [[124, 116, 4], [128, 130, 1]], [[168, 116, 4], [164, 130, 1]]].map(stripe),
    // muzzle, mouth
    { way: [[112, 208, 0, 5], [134, 220, 0, 14], [160, 222, 0, 15], [186, 206, 0, 5]], colour: c.mouth, dig: 12, gloss: 0.3 },
    tube([[120, 194, 56, 22], [108, 200, 50, 16]], c.muzzle, c.muzzle, { blend: 4 }), tube([[158, 194, 58, 23], [174, 198, 50, 17]], c.muzzle, c.muzzle, { blend: 4 }),
    { way: egg(138, 178, 78, 15, 10), colour: c.nose, gloss: 2 },
    // he licks his lips already
    tube([[150, 222, 40, 12], [170, 224, 60, 12], [186, 214, 66, 11]], c.tongue, '#ff9ab0', { flat: 0.7, smile: true }),
    ...eyes.flatMap(([x, y, z, r]) => eye(x, y, z, r, { iris: c.iris, size: 0.7, look: [-0.22, 0.06] })),
    tube(on(up, [[94, 144, 4], [115, 136, 8], [138, 146, 5]], -0.6), c.light, c.light, { brow: true }), tube(on(up, [[152, 146, 5], [178, 132, 9], [204, 144, 4]], -0.6), c.light, c.light, { brow: true }),
    // a moustache that he is proud of
    { way: flame(126, 198, 2.9, 92, -0.8, 11, 78, 6), colour: c.ink, tip: c.ink, groove: [7, 1.6] }, { way: flame(152, 198, 0.24, 96, 0.8, 11, 78, 6), colour: c.ink, tip: c.ink, groove: [7, 1.6] },
  ];
  const hat = [
    ...[[96, 62, -4, 34], [208, 60, -4, 35], [124, 36, 0, 37], [180, 34, 0, 38], [152, 52, 14, 44]].map(([x, y, z, r]) => ball(x, y, z, r, c.coat, { gloss: 0.6, blend: 3 })),
    tube([[104, 90, 10, 16], [152, 98, 22, 24], [200, 90, 10, 16]], c.coat, c.coat, { gloss: 0.6, groove: [9, 2], blend: 4 }),
    tube([[94, 110, 20, 13], [124, 118, 44, 15], [152, 120, 50, 16], [182, 118, 44, 15], [210, 108, 20, 13]], c.shade, c.coat, { gloss: 0.6 }),
    ...[126, 152, 178].map((x, i) => ball(x, i === 1 ? 120 : 118, 60, i === 1 ? 9 : 7, c.gold, { gloss: 2, flat: 0.6 })),
  ];
  const arm = [
    // a fork as long as his patience is short, and what was left of the last one
    tube([[20, 334, 50, 6], [20, 190, 50, 5.5]], c.steel, c.steel, { gloss: 1.8 }), tube([[0, 160, 50, 5], [2, 182, 50, 6], [20, 192, 50, 7], [38, 182, 50, 6], [40, 160, 50, 5]], c.steel, '#f0f8ff', { gloss: 1.8 }), ...[0, 20, 40].map((x) => tube([[x, x === 20 ? 190 : 164, 50, 5], [x, 112, 50, 1.4]], c.steel, '#ffffff', { gloss: 1.8 })),
    tube([[-16, 144, 58, 5], [52, 136, 58, 5]], c.bone), ...[-2, 12, 28, 42].map((x) => tube([[x - 4, 123 - (x - 20) * 0.1, 60, 3.4], [x, 140, 62, 4.6], [x - 4, 157 - (x - 20) * 0.1, 60, 3.4]], c.bone)),
    { way: [[-24, 145, 60, 18], [-38, 147, 60, 10]], colour: c.bone }, ball(-27, 141, 0, 6, c.ink, { paint: true }), tube([[52, 136, 58, 5], [62, 122, 58, 7]], c.bone, c.bone, { flat: 0.6 }), tube([[52, 136, 58, 5], [64, 146, 58, 7]], c.bone, c.bone, { flat: 0.6 }),
    tube([[102, 262, 30, 24], [62, 292, 44, 21], [30, 272, 56, 17]], c.coat, c.shade, { gloss: 0.6 }), ball(22, 252, 62, 18, c.fur), ...[0, 1, 2].map((i) => tube([[11, 242 + i * 9, 72, 7], [31, 241 + i * 9, 74, 7]], c.fur, c.light, { blend: 1 })),
  ];
  return { body, head, gasp: struck(head), lid: lids(head, c.light, c.ink), hat, arm };
};
export const { size, layers, joints } = framed(parts, palettes, { body: [152, 320], head: [150, 236, 'body'], gasp: [150, 236, 'head'], lid: [0, 0, 'head'], hat: [152, 116, 'head'], arm: [104, 262, 'body'] });
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = { swim: { head: [0, 0, 2], hat: [0, -2, -2], arm: [0, 0, -3] }, hit: { head: [0, 2, 5], hat: [0, -16, 6] }, win: { head: [0, 0, -5], hat: [0, -6, -4], arm: [0, -10, -8] }, die: { head: [0, 8], hat: [0, 12, 8], arm: [0, 8, 6] } };
