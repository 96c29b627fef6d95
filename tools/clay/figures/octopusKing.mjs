// The octopus king: eight arms, and not one too many for all that he wants to hold.
import { ball, bite, crown, egg, eye, framed, ground, laughingEye, lids, on, polished, tentacle, tube } from '../shapes.mjs';

const SHEEN = { gloss: 1.5, glow: 0.22 };
/** Crimson, as only kings may wear it: his gold is what he has put on. */
export const palettes = { royal: { skin: '#b20660', light: '#f0458c', deep: '#7c044c', sucker: '#ff86b4', brow: '#4c0230', mouth: '#4a0420', tongue: '#ff5a6a', iris: '#12a070', lash: '#3c0228' } };
/** A golden bangle around an arm that runs that way there. */
const bangle = (x, y, z, r, way) => {
  const at = (part, up) => [x - Math.sin(way) * r * part, y + Math.cos(way) * r * part, z + r * up, 7];
  return tube([at(-1.04, 0.1), at(-0.6, 0.72), at(0, 0.96), at(0.6, 0.72), at(1.04, 0.1)], '#f08c00', '#ffd21e', { gloss: 2, glow: 0.25 });
};
/** A cut jewel, its point below. */
const jewel = (x, y, z, r, colour, light, dark) => [
  ...[-0.74, -0.37, 0, 0.37, 0.74].map((i, k) => tube([[x + r * i, y - r * 0.28, z - Math.abs(i) * r * 0.4, r * 0.3], [x + r * i * 0.1, y + r * 0.95, z, r * 0.08]], [colour, light, colour, dark, colour][k], [dark, colour, light, colour, dark][k], { facets: 2, gloss: 1.6, glow: 0.35 })),
  ...[-0.42, 0, 0.42].map((i, k) => tube([[x + r * i * 1.5, y - r * 0.36, z + 4 - Math.abs(i) * 6, r * 0.26], [x + r * i * 0.9, y - r * 0.62, z + 4, r * 0.2]], [light, colour, dark][k], [colour, light, colour][k], { facets: 2, gloss: 1.8, glow: 0.35 })),
];
const parts = (c) => {
  const dome = [ball(168, 134, 0, 84, c.skin), tube([[166, 150, 4, 80], [164, 196, 8, 62]], c.skin, c.skin, { blend: 10 })];
  const up = ground(dome);
  const eyes = [[124, 156, up(124, 156) - 12, 24], [190, 152, up(190, 152) - 14, 29]];
  const limb = (way, side, gold, colour = c.skin) => [...polished(tentacle(way, colour, c.light, c.sucker, side, 1.3), SHEEN), ...gold];
  const limbs = {
    armLeft: limb([[112, 206, -8, 22], [62, 222, -6, 20], [28, 192, -4, 17], [24, 148, -2, 13], [46, 120, 4, 10], [70, 132, 10, 7], [62, 148, 12, 4]], -1, [bangle(25, 170, -3, 15, -1.57), ...jewel(44, 96, 24, 25, '#e8103c', '#ff8a8a', '#a0002a')], c.deep),
    armRight: limb([[222, 206, -8, 22], [276, 220, -6, 20], [306, 186, -4, 17], [302, 140, -2, 13], [280, 116, 4, 10], [258, 128, 10, 7], [264, 146, 12, 4]], 1, [bangle(305, 166, -3, 15, -1.57), ...jewel(284, 92, 24, 25, '#0a8cf0', '#9ceaff', '#0448b0')], c.deep),
    legLeft: limb([[140, 222, 0, 24], [112, 262, 6, 20], [72, 284, 10, 16], [40, 268, 12, 11], [42, 244, 14, 7], [58, 244, 16, 4]], 1, [bangle(74, 284, 10, 16, 2.9)]),
    legRight: limb([[196, 222, 0, 24], [226, 262, 6, 20], [266, 282, 10, 16], [296, 264, 12, 11], [292, 240, 14, 7], [276, 242, 16, 4]], -1, [bangle(264, 283, 10, 16, 0.2)]),
    footLeft: limb([[156, 226, 10, 24], [146, 274, 16, 19], [118, 304, 20, 13], [92, 304, 22, 8], [88, 290, 22, 4]], 1, []),
    footRight: limb([[180, 226, 10, 24], [194, 274, 16, 19], [222, 304, 20, 13], [248, 302, 22, 8], [250, 288, 22, 4]], -1, []),
  };
  // one of them higher
  const brows = [
    tube(on(up, [[98, 136, 5], [118, 124, 9], [146, 134, 6]], 0.1), c.brow, c.brow, { glow: 0.2 }),
    tube(on(up, [[168, 126, 6], [194, 108, 10], [226, 120, 5]], 0.1), c.brow, c.brow, { glow: 0.2 }),
  ];
  const head = polished([
    ...dome,
    ...[[232, 118, 11], [240, 142, 7]].map(([x, y, r]) => ball(x, y, 0, r, c.light, { paint: true })),
    // cheeks that push the eyes shut
    ball(102, 192, 34, 20, c.skin, { blend: 10 }), ball(222, 190, 34, 24, c.skin, { blend: 10 }),
    // the laugh
    { way: [[106, 190, 0, 6], [126, 206, 0, 18], [160, 216, 0, 26], [194, 204, 0, 20], [218, 184, 0, 6]], colour: c.mouth, dig: 18, gloss: 0.3, glow: 0 },
    { way: egg(156, 230, 0, 26, 12, 0), colour: c.tongue, paint: true, glow: 0.2 },
  ], SHEEN);
  head.push(
    ...bite(up, [[126, 194, 8, 8], [144, 198, 9.5, 10], [184, 196, 9, 10]], { sharp: false, sunk: 0.6 }), ...polished(bite(up, [[164, 199, 9.5, 10]], { sharp: false, sunk: 0.6, colour: '#ff9a00', tip: '#ffc400' }), { gloss: 2, glow: 0.3 }),
    tube(on(up, [[104, 180, 4], [126, 187, 8], [160, 191, 9], [196, 184, 8], [220, 174, 4]]), c.skin, c.skin, { blend: 5, glow: 0.22, gloss: 1.5 }),
    ...eye(...eyes[0], { iris: c.iris, size: 0.6, look: [-0.2, 0.02] }), ...eye(...eyes[1], { iris: c.iris, size: 0.6, look: [-0.26, 0.02] }),
    ...brows,
  );
  // nobody has caught him: ^ ^
  const laughing = [...polished(eyes.flatMap((it) => laughingEye(it, c.light, c.lash, 0.24)), SHEEN), ...brows];
  // his laugh has stuck in his throat
  const gasp = polished([
    ...dome, ball(166, 226, 14, 38, c.skin, { blend: 10 }),
    ...[[232, 118, 11], [240, 142, 7]].map(([x, y, r]) => ball(x, y, 0, r, c.light, { paint: true })),
    { way: egg(160, 220, 0, 34, 27, 0), colour: c.mouth, dig: 20, gloss: 0.3, glow: 0 },
    { way: egg(160, 238, 0, 22, 10, 0), colour: c.tongue, paint: true, glow: 0.2 },
  ], SHEEN);
  gasp.push(
    ...bite(up, [[144, 204, 8.5, 8]], { sharp: false, sunk: 0.6 }), ...polished(bite(up, [[162, 202, 9.5, 9]], { sharp: false, sunk: 0.6, colour: '#ff9a00', tip: '#ffc400' }), { gloss: 2, glow: 0.3 }), ...bite(up, [[180, 204, 8.5, 8]], { sharp: false, sunk: 0.6 }),
    ...eyes.flatMap(([x, y, z, r], i) => eye(x - 2 + 4 * i, y - 4, z, r * 1.24, { iris: c.iris, size: 0.38, look: [-0.06, 0.04] })),
    tube(on(up, [[92, 124, 4], [116, 108, 9], [144, 112, 5]], 0.1), c.brow, c.brow, { glow: 0.2 }),
    tube(on(up, [[172, 106, 5], [200, 98, 9], [230, 116, 4]], 0.1), c.brow, c.brow, { glow: 0.2 }),
  );
  // above the sum: he has been beaten, and can't believe it
  const beaten = polished([
    ...dome, ball(166, 226, 14, 38, c.skin, { blend: 10 }),
    ...[[232, 118, 11], [240, 142, 7]].map(([x, y, r]) => ball(x, y, 0, r, c.light, { paint: true })),
    { way: [[116, 228, 0, 4], [134, 212, 0, 10], [162, 206, 0, 13], [190, 211, 0, 10], [208, 226, 0, 4]], colour: c.mouth, dig: 16, gloss: 0.3, glow: 0 },
  ], SHEEN);
  beaten.push(
    ...polished(bite(up, [[164, 198, 9, 9]], { sharp: false, sunk: 0.6, colour: '#ff9a00', tip: '#ffc400' }), { gloss: 2, glow: 0.3 }),
    tube(on(up, [[136, 234, 4], [164, 228, 9], [190, 233, 4]], 0.1), c.light, c.light, { blend: 6, glow: 0.2 }),
    ...eyes.flatMap(([x, y, z, r], i) => eye(x - 2 + 4 * i, y, z, r * 1.12, { iris: c.iris, size: 0.56, look: [0.02, -0.3] })),
    // brows that beg
    tube(on(up, [[92, 138, 5], [116, 120, 9], [142, 104, 6]], 0.1), c.brow, c.brow, { glow: 0.2 }),
    tube(on(up, [[176, 98, 6], [204, 108, 9], [232, 126, 5]], 0.1), c.brow, c.brow, { glow: 0.2 }),
    // a tear
    tube([[104, 180, 66, 3], [101, 192, 66, 8], [101, 198, 66, 9]], '#bdf2ff', '#5cc8ff', { gloss: 2, glow: 0.35 }),
  );
  return {
    ...limbs, body: head,
    jaw: polished([tube([[110, 200, 44, 4], [130, 228, 58, 9], [160, 240, 64, 12], [194, 226, 58, 9], [216, 194, 44, 4]], c.skin, c.skin)], SHEEN),
    gasp,
    lid: lids(head, c.light, c.lash),
    laughing,
    glad: beaten,
    crown: crown(172, 66, 20, 56, 48, { metal: '#f08c00', light: '#ffd21e', velvet: '#2340c8' }),
  };
};
export const { size, layers, joints } = framed(parts, palettes, { body: [168, 220], armLeft: [112, 206, 'body'], armRight: [222, 206, 'body'], legLeft: [142, 224, 'body'], legRight: [194, 224, 'body'], footLeft: [156, 230, 'body'], footRight: [180, 230, 'body'], jaw: [160, 196, 'body'], gasp: [168, 220, 'body'], lid: [0, 0, 'body'], laughing: [0, 0, 'body'], glad: [168, 220, 'body'], crown: [172, 70, 'body'] });
export const hidden = ['laughing'];
/** Right, down, degrees clockwise and size of each layer at the end of a movement, and how many degrees an arm arches. */
export const poses = {
  // one jewel up, the other down; his legs open and close like an umbrella
  swim: { body: [0, -5], armLeft: [0, 0, 13, 1, 16], armRight: [0, 0, 13, 1, 16], legLeft: [0, 0, 12, 1, 34], legRight: [0, 0, -12, 1, -34], footLeft: [0, 0, -9, 1, -30], footRight: [0, 0, 9, 1, 30], crown: [0, -3, 3], jaw: [0, 2] },
  hit: { body: [0, 0, 6], armLeft: [0, 8, -16], armRight: [0, 8, 16], legLeft: [0, 0, 14, 1, 30], legRight: [0, 0, -14, 1, -30], jaw: [0, 9], crown: [4, -16, 14] },
  win: { armLeft: [0, -10, 8, 1, 12], armRight: [0, -10, -8, 1, -12], jaw: [0, 10], crown: [0, -8, -8] },
  // his crown slips, and he has to hand over what he holds
  won: { body: [0, 4, -4], armLeft: [0, 14, -40, 1, -20], armRight: [0, 14, 36, 1, 20], legLeft: [0, 0, -8, 1, -20], legRight: [0, 0, 8, 1, 20], crown: [34, 26, 34] },
  die: { body: [0, 0, -12], armLeft: [0, 12, -24, 1, -20], armRight: [0, 12, 24, 1, 20], legLeft: [0, 0, 16, 1, 40], legRight: [0, 0, -16, 1, -40], jaw: [0, 9], crown: [0, -2, 8] },
};
