// The crab of the abyss: one eye for the dark, legs like a spider's, and crystals that have grown on his shell.
import { ball, bite, egg, eye, framed, ground, lids, mirror, on, tube } from '../shapes.mjs';

export const palettes = {
  violet: { skin: '#8a2ee8', light: '#d09aff', deep: '#5a14b4', leg: '#b46cff', belly: '#f4dcff', crystal: '#0aa0f0', pale: '#b8fcff', mouth: '#30064a', iris: '#ff7a10', ink: '#30064a' },
};
const X = 190;
/** A scythe that hangs from its wrist at x, y: a long blade and a short one. */
const claw = (c, x, y, s, big) => [
  { way: [[0, -6, 30, 17], [-6, 16, 36, 27], [-4, 34, 36, 25]], colour: c.skin },
  { way: [[-16, 44, 36, 19], [-32, 72, 36, 16], [-26, 104, 34, 9], [-2, 124, 32, 1.5]], colour: c.crystal, tip: c.pale, gloss: 1.8, glow: 0.3 },
  { way: [[13, 44, 38, 14], [22, 66, 38, 12], [10, 90, 36, 1.5]], colour: c.crystal, tip: c.pale, gloss: 1.8, glow: 0.3 },
  { way: [[-18, 32, 46, 8], [-2, 42, 62, 10], [16, 34, 50, 8]], colour: c.deep, tip: c.deep },
  { way: [[-12, 12, 0, 8]], colour: c.light, paint: true }, { way: [[4, 4, 0, 5]], colour: c.light, paint: true },
  ...[[-32, 12], [-34, 34]].map(([a, b]) => ({ way: [[a + 4, b, 34, 8], [a - 15, b - 8, 34, 1]], colour: c.crystal, tip: c.pale, gloss: 1.8, glow: 0.5 })),
].map((l) => ({ ...l, way: l.way.map(([a, b, z, r]) => [x + a * s * big, y + b * big, z, r * big]) }));
/** A crystal from its root to its point. */
const crystal = (c, x, y, r, x1, y1, z) => tube([[x, y, z, r * 0.8], [x + (x1 - x) * 0.58, y + (y1 - y) * 0.58, z, r], [x + (x1 - x) * 0.64, y + (y1 - y) * 0.64, z, r * 0.94], [x1, y1, z, r * 0.05]], c.crystal, c.pale, { facets: 3, gloss: 1.6, glow: 0.2 });
const parts = (c) => {
  const shell = [{ way: egg(X, 206, 0, 80, 62), colour: c.skin }, { way: egg(X, 176, 4, 62, 56), colour: c.skin, blend: 14 }];
  const up = ground(shell);
  const spots = [[124, 196, 9], [118, 214, 5], [256, 196, 9], [262, 214, 6], [138, 240, 5], [244, 240, 6]].map(([x, y, r]) => ball(x, y, 0, r, c.light, { paint: true }));
  const leg = (hip, knee, foot, r) => tube([[X + 40, hip, -20, r], [X + knee[0] * 0.62, (hip + knee[1]) / 2 - 12, -18, r], [X + knee[0], knee[1], -14, r * 1.12], [X + (knee[0] + foot[0]) / 2 + 9, (knee[1] + foot[1]) / 2, -16, r * 0.84], [X + foot[0], foot[1], -18, 1.5]], c.deep, c.leg);
  const knee = (x, y) => tube([[X + x, y + 4, -4, 9], [X + x + 5, y - 20, -4, 1]], c.crystal, c.pale, { gloss: 1.8, glow: 0.5 });
  const legs = [leg(196, [112, 112], [164, 226], 13), leg(214, [122, 158], [158, 268], 12.5), leg(230, [100, 206], [118, 296], 12), knee(112, 102), knee(123, 148)];
  const gaze = [X - 2, 166, 50, 38];
  const body = [
    crystal(c, 152, 140, 15, 126, 78, -12), crystal(c, 228, 140, 15, 254, 78, -12),
    crystal(c, 168, 130, 17, 158, 48, -6), crystal(c, 212, 130, 17, 222, 48, -6),
    crystal(c, 190, 128, 21, 190, 12, 2),
    ...shell,
    ...spots,
    { way: [[134, 218, 0, 5], [160, 229, 0, 14], [190, 234, 0, 18], [220, 229, 0, 14], [246, 218, 0, 5]], colour: c.mouth, dig: 16, gloss: 0.3 },
    ...bite(up, [[148, 221, 6, 16], [168, 223, 7, 13], [190, 223, 8, 20], [212, 223, 7, 13], [232, 221, 6, 16]], { sunk: 1.1 }),
    tube(on(up, [[126, 213, 4], [156, 217, 7], [190, 219, 8], [224, 217, 7], [254, 213, 4]]), c.skin, c.skin, { blend: 4 }),
    tube([[136, 224, 40, 4], [160, 246, 44, 8], [190, 254, 46, 10], [220, 246, 44, 8], [244, 224, 40, 4]], c.belly, c.belly, { blend: 2 }),
    ball(gaze[0], gaze[1] + 2, gaze[2] - 17, gaze[3] * 1.2, c.deep, { blend: 4 }),
    ...eye(...gaze, { iris: c.iris, size: 0.6, look: [-0.12, 0.12] }),
    // he has waited in the dark for long
    ball(190, 134, 74, 13, c.deep),
    tube([[146, 140, 74, 7], [168, 138, 92, 12], [190, 146, 100, 15], [212, 138, 92, 12], [234, 140, 74, 7]], c.deep, c.deep),
  ];
  // somebody has found him, in the dark: the lid flies up, and the grin has become a cry
  const gasp = [
    ...shell,
    ...spots,
    ball(188, 158, 33, 50, c.deep, { blend: 4 }),
    ...eye(188, 158, 50, 44, { iris: c.iris, size: 0.36, look: [-0.06, 0.04] }),
    tube([[132, 122, 60, 6], [158, 100, 84, 11], [190, 94, 92, 13], [222, 100, 84, 11], [248, 122, 60, 6]], c.deep, c.deep),
    { way: egg(190, 237, 0, 42, 25), colour: c.mouth, dig: 18, gloss: 0.3 },
    tube([[172, 254, 30, 9], [208, 254, 30, 9]], '#ff5a9c', '#ff8ac0', { flat: 0.5 }),
    ...bite(up, [[164, 220, 6, 14], [181, 215, 7, 13], [199, 215, 7, 13], [216, 220, 6, 14]], { sunk: 1.1 }),
    tube([[146, 236, 40, 5], [158, 258, 44, 8], [190, 266, 46, 9], [222, 258, 44, 8], [234, 236, 40, 5]], c.belly, c.belly, { blend: 2 }),
  ];
  return {
    legsFar: legs,
    legsNear: mirror(legs, X),
    body,
    gasp,
    clawFar: [tube([[262, 206, 4, 14], [290, 214, 12, 14], [296, 238, 22, 13]], c.deep, c.skin), ...claw(c, 298, 248, -1, 0.84)],
    clawNear: [tube([[120, 204, 8, 16], [86, 212, 18, 16], [76, 240, 26, 15]], c.deep, c.skin), ...claw(c, 74, 248, 1, 1.04)],
    lid: lids(body, c.light, c.ink),
  };
};
export const { size, layers, joints } = framed(parts, palettes, { body: [X, 230], gasp: [X, 230, 'body'], legsFar: [232, 214, 'body'], legsNear: [148, 214, 'body'], clawFar: [262, 206, 'body'], clawNear: [120, 204, 'body'], lid: [0, 0, 'body'] });
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = { swim: { body: [0, -5], legsFar: [0, 4, 4], legsNear: [0, 4, -4], clawNear: [0, 0, 7], clawFar: [0, 0, -7] }, hit: { body: [0, 7], legsFar: [0, -6, 8], legsNear: [0, -6, -8], clawNear: [0, 0, -14], clawFar: [0, 0, 14] }, win: { body: [0, -14], legsFar: [0, 8, -6], legsNear: [0, 8, 6], clawNear: [0, -8, 74], clawFar: [0, -8, -74] }, die: { body: [0, 0, -14], legsFar: [0, 0, 26], legsNear: [0, 0, -26], clawNear: [0, -4, 62], clawFar: [0, -4, -62] } };
