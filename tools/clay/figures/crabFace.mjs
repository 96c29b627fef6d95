// The crab emperor: one claw for the law, a small one for applause.
import { ball, bite, crown, egg, eye, framed, ground, laughingEye, lids, on, tube } from '../shapes.mjs';

export const palettes = {
  red: { skin: '#f0261c', light: '#ff7a4a', deep: '#a80c24', belly: '#ffd8a0', trim: '#ffb400', pale: '#ffe45c', mouth: '#5a0418', iris: '#18b4c8', ink: '#5a0418', velvet: '#1a3cb0', jewels: ['#18b4f0', '#ff2a8c', '#18b4f0'] },
};
/** A claw that opens upwards, around its wrist at 0, 0. */
const claw = (c, x, y, s, big) => [
  { way: [[0, 10, 20, 14], [0, -24, 24, 38], [-4, -34, 24, 37]], colour: c.skin },
  { way: [[-20, -46, 24, 26], [-40, -76, 24, 19], [-34, -106, 22, 11], [-14, -126, 20, 1.5]], colour: c.skin, tip: c.light, blend: 9 },
  { way: [[20, -48, 26, 19], [34, -70, 28, 14], [28, -94, 26, 8], [12, -106, 24, 1.5]], colour: c.skin, tip: c.light, blend: 7 },
  ...[[-25, -72, 7], [-25, -88, 6], [-22, -103, 5], [24, -70, 6], [23, -85, 5]].map(([a, b, r]) => ({ way: [[a, b, 34, r]], colour: c.belly })),
  { way: [[-24, 4, 26, 8], [0, 16, 40, 11], [24, 4, 26, 8]], colour: c.trim, tip: c.pale, gloss: 1.8 },
  ...[[-34, -40], [-36, -20], [-26, -2]].map(([a, b]) => ({ way: [[a, b, 30, 8], [a - 16, b - 1, 30, 1]], colour: c.trim, tip: c.pale, gloss: 1.6 })),
  { way: [[-12, -34, 0, 9]], colour: c.light, paint: true }, { way: [[6, -16, 0, 6]], colour: c.light, paint: true }, { way: [[10, -38, 0, 4]], colour: c.light, paint: true },
].map((l) => ({ ...l, way: l.way.map(([a, b, z, r]) => [x + a * s * big, y + b * big, z, r * big]) }));
const parts = (c) => {
  const shell = [{ way: egg(190, 208, 0, 104, 70), colour: c.skin }, { way: egg(190, 186, 6, 88, 60), colour: c.skin, blend: 10 }];
  const up = ground(shell);
  const eyes = [[145, 152, 62, 30], [230, 148, 62, 36]];
  const leg = (s, x, y, w, h) => tube([[190 + s * x, y, -12, 16], [190 + s * (x + w * 0.7), y - h * 0.5, -8, 14], [190 + s * (x + w), y + h * 0.4, -10, 10], [190 + s * (x + w * 0.86), y + h, -12, 1]], c.deep, c.light);
  const head = [
    ...crown(191, 100, 0, 56, 62, { velvet: c.velvet, jewels: c.jewels }),
    ...shell,
    ...[-1, 1].flatMap((s) => [[66, 168], [84, 186]].map(([x, y]) => tube([[190 + s * x, y, 24, 9], [190 + s * x * 1.24, y - 12, 26, 1]], c.trim, c.pale, { gloss: 1.6 }))),
    ...[[118, 196, 9], [108, 212, 5], [262, 196, 9], [272, 212, 6], [272, 184, 4]].map(([x, y, r]) => ball(x, y, 0, r, c.light, { paint: true })),
  ];
  // crooked
  const grin = [
    { way: [[126, 208, 0, 5], [152, 222, 0, 15], [190, 230, 0, 20], [228, 219, 0, 16], [254, 196, 0, 5]], colour: c.mouth, dig: 16, gloss: 0.3 },
    ...bite(up, [[138, 210, 5.5, 13], [153, 215, 6.5, 15], [171, 218, 8, 22], [190, 219, 7, 15], [209, 216, 8, 22], [226, 211, 6.5, 15], [241, 203, 5.5, 13]], { sunk: 1.1 }),
    tube(on(up, [[118, 202, 4], [150, 209, 7], [190, 212, 8], [228, 205, 7], [260, 190, 4]]), c.skin, c.skin, { blend: 4 }),
    tube([[128, 214, 40, 4], [154, 239, 46, 8], [190, 249, 50, 10], [226, 237, 46, 8], [252, 206, 40, 4]], c.belly, c.belly, { blend: 2 }),
  ];
  const body = [
    ...[-1, 1].flatMap((s) => [leg(s, 74, 216, 66, 26), leg(s, 64, 230, 60, 34), leg(s, 50, 236, 52, 44)]),
    ...head,
    ...grin,
    ...eyes.flatMap(([x, y, z, r]) => [ball(x + 1, y + 2, z - r * 0.5, r * 1.2, c.skin, { blend: 4 }), ...eye(x, y, z, r, { iris: c.iris, size: 0.6, look: [-0.2, 0.12] })]),
    // he believes nobody
    tube([[110, 136, 78, 6], [144, 126, 98, 13], [180, 146, 84, 6]], c.deep, c.deep),
    tube([[196, 124, 84, 6], [230, 104, 98, 12], [268, 120, 76, 5]], c.deep, c.deep),
  ];
  const raised = [
    tube([[106, 122, 78, 5], [138, 106, 94, 11], [174, 118, 84, 5]], c.deep, c.deep),
    tube([[204, 108, 84, 5], [238, 92, 96, 11], [276, 112, 76, 5]], c.deep, c.deep),
  ];
  // he laughs at whoever hasn't caught him: ^ ^
  const glad = [
    ...head,
    ...grin,
    ...eyes.flatMap(([x, y, z, r]) => [ball(x + 1, y + 2, z - r * 0.5, r * 1.26, c.skin, { blend: 4 }), ...laughingEye([x, y, z, r], c.light, c.ink)]),
    ...raised,
  ];
  // somebody has dared to: his brows fly up, and the grin is gone
  const gasp = [
    ...head,
    ...eyes.flatMap(([x, y, z, r]) => [ball(x + 1, y + 2, z - r * 0.5, r * 1.26, c.skin, { blend: 4 }), ...eye(x, y, z, r * 1.12, { iris: c.iris, size: 0.38, look: [-0.04, 0.04] })]),
    ...raised,
    { way: egg(190, 226, 0, 42, 27), colour: c.mouth, dig: 18, gloss: 0.3 },
    tube([[172, 244, 36, 9], [208, 244, 36, 9]], '#ff5a6c', '#ff8a94', { flat: 0.5 }),
    ...bite(up, [[164, 208, 6, 14], [181, 203, 7, 13], [199, 203, 7, 13], [216, 208, 6, 14]], { sunk: 1.1 }),
    tube([[144, 226, 42, 4], [158, 249, 46, 8], [190, 257, 50, 9], [222, 249, 46, 8], [236, 226, 42, 4]], c.belly, c.belly, { blend: 2 }),
  ];
  return {
    clawFar: [tube([[266, 216, -4, 15], [312, 224, 0, 15], [326, 196, 6, 13]], c.deep, c.skin), ...claw(c, 326, 178, -1, 0.84)],
    body,
    gasp,
    glad,
    clawNear: [tube([[112, 220, 20, 17], [74, 240, 24, 17], [62, 206, 26, 16]], c.deep, c.skin), ...claw(c, 64, 184, 1, 1.16)],
    lid: lids(body, c.light, c.ink),
  };
};
export const { size, layers, joints } = framed(parts, palettes, { body: [190, 230], gasp: [190, 230, 'body'], glad: [190, 230, 'body'], clawFar: [270, 218, 'body'], clawNear: [112, 220, 'body'], lid: [0, 0, 'body'] });
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = { swim: { clawNear: [0, 0, -5], clawFar: [0, 0, 5] }, hit: { body: [0, 6], clawNear: [0, 0, 16], clawFar: [0, 0, -16] }, win: { body: [0, -6], clawNear: [0, -6, -14], clawFar: [0, -10, 16] }, die: { body: [0, 0, 12], clawNear: [0, 10, -40], clawFar: [0, 10, 44] } };
