// The crocodile king: he smiles, and the little bird that brushes his teeth is the only one who smiles back.
import { ball, bite, crown, eye, framed, ground, lids, on, paddle, struck, tube, turned } from '../shapes.mjs';

export const palettes = { plain: { skin: '#1fa850', light: '#8ae04a', deep: '#0c7048', belly: '#f4e48a', fold: '#d0b048', plate: '#8a30f0', shine: '#e0a4ff', mouth: '#7a0c28', tongue: '#ff6a80', iris: '#ffb400', ink: '#0a4030', bird: '#ffd21c' } };
const crystal = (c, x, y, z, r, dx, dy) => tube([[x, y, z, r], [x + dx * 0.4, y + dy * 0.4, z, r * 0.9], [x + dx, y + dy, z, r * 0.05]], c.plate, c.shine, { facets: 3, gloss: 1.6, glow: 0.2 });
const parts = (c) => {
  const body = [
    ...[[262, 162, 15, 12, -24], [294, 176, 16, 16, -24], [326, 188, 14, 16, -20]].map(([x, y, r, dx, dy]) => crystal(c, x - dx * 0.4, y - dy * 0.4, -6, r, dx * 1.5, dy * 1.5)),
    tube([[214, 176, 0, 44], [250, 210, 4, 56], [300, 224, 0, 49], [338, 224, -4, 40]], c.skin, c.skin),
    // belly in folds
    tube([[196, 214, 24, 26], [230, 244, 32, 34], [282, 256, 28, 29], [322, 248, 12, 20]], c.belly, c.belly, { blend: 6 }),
    ...[206, 228, 250, 272, 294].map((x, i) => tube([[x + 4, 236 + i * 2, 0, 1], [x - 3, 258 + i * 2, 0, 2], [x + 2, 284, 0, 1]], c.fold, c.fold, { paint: true })),
  ];
  const skull = [ball(196, 128, 10, 50, c.skin), tube([[186, 124, 14, 44], [130, 118, 16, 32], [76, 112, 16, 25], [40, 108, 18, 23]], c.skin, c.skin, { blend: 10 })];
  const up = ground(skull);
  const eyes = [[158, 82, 44, 21], [204, 80, 48, 25]];
  const head = [
    ...skull,
    ...[[48, 88], [30, 92]].flatMap(([x, y]) => [ball(x, y, 28, 10, c.skin, { blend: 6 }), ball(x - 2, y - 1, 0, 4, c.ink, { paint: true })]),
    ...[[112, 100, 6], [94, 96, 4.5], [130, 104, 4], [74, 96, 4], [226, 122, 7], [232, 140, 5]].map(([x, y, r]) => ball(x, y, 0, r, c.light, { paint: true })),
    ...bite(up, [[28, 124, 6.5, 17], [46, 130, 7, 22], [64, 133, 6, 15], [81, 137, 7.5, 24], [99, 140, 6, 15], [116, 144, 7, 21], [134, 148, 6, 15], [151, 151, 6.5, 17]], { sunk: 0.2 }),
    tube(on(up, [[20, 116, 5], [48, 124, 8], [84, 130, 8], [124, 137, 9], [164, 144, 8], [192, 138, 4]], 0.2), c.skin, c.light, { blend: 4 }),
    ...eyes.flatMap(([x, y, z, r]) => [ball(x + 2, y + 3, z - 8, r * 1.2, c.skin, { blend: 8 }), ...eye(x, y, z, r, { iris: c.iris, size: 0.6, look: [-0.28, 0.2] })]),
    tube([[136, 76, 62, 5], [156, 68, 74, 10], [178, 76, 64, 5]], c.deep, c.deep, { brow: true }),
    tube([[180, 74, 68, 5], [204, 62, 80, 11], [230, 74, 66, 5]], c.deep, c.deep, { brow: true }),
    ...turned(crown(222, 58, 4, 44, 44, { velvet: '#7a1ce0', jewels: ['#c040ff', '#18d0f0', '#c040ff'] }), 222, 58, 12),
  ];
  const jaw = [
    tube([[196, 150, -4, 30], [150, 176, -4, 24], [96, 194, -4, 20], [52, 196, 0, 18]], c.mouth, c.mouth, { gloss: 0.3 }),
    tube([[168, 166, 10, 14], [120, 180, 12, 13], [84, 186, 14, 11]], c.tongue, c.tongue, { blend: 3 }),
    // the bird
    ...(() => { const [x, y] = [100, 166]; return [
      tube([[x + 12, y + 2, 22, 8], [x + 27, y - 6, 20, 3]], '#f09a00'), ball(x, y, 26, 14, c.bird), ball(x - 5, y - 13, 30, 11, c.bird, { blend: 3 }),
      tube([[x - 14, y - 13, 36, 4], [x - 24, y - 11, 36, 0.8]], '#ff6a10'), ball(x - 9, y - 16, 38, 4, '#ffffff'), ball(x - 10.5, y - 16, 0, 2.4, '#1a0a28', { paint: true }),
      tube([[x + 2, y + 2, 36, 7], [x + 14, y + 4, 34, 3]], '#f09a00', '#ffb800', { flat: 0.5 }),
    ]; })(),
    tube([[204, 152, 26, 16], [158, 192, 30, 17], [100, 212, 30, 16], [50, 212, 30, 17], [34, 204, 28, 14]], c.skin, c.light),
    tube([[178, 194, 30, 10], [130, 214, 32, 12], [76, 224, 32, 10], [44, 222, 30, 6]], c.belly, c.belly, { blend: 6 }),
    ...[[38, 192, 6, 18], [56, 198, 6, 15], [74, 200, 6.5, 18], [124, 190, 6.5, 17], [143, 182, 6, 14], [160, 172, 6, 14]].map(([x, y, r, l]) => tube([[x, y, 36, r], [x, y - l * 0.5, 37, r * 0.74], [x, y - l, 37, r * 0.12]], '#fffaf0')),
  ];
  return {
    farArm: paddle([[208, 222, -4, 20], [176, 262, 0, 17], [138, 272, 2, 14]], 2.9, c.deep, c.skin),
    farLeg: paddle([[296, 250, -14, 28], [306, 296, -14, 20], [338, 314, -14, 15]], 0.3, c.deep, c.skin),
    body,
    tail: [
      ...[[362, 198, 13, 10, -18], [396, 198, 11, 9, -16], [426, 186, 9, 6, -14]].map(([x, y, r, dx, dy]) => crystal(c, x - dx * 0.4, y - dy * 0.4, -8, r, dx * 1.5, dy * 1.5)),
      tube([[322, 224, -6, 44], [374, 230, -8, 32], [424, 214, -10, 20], [456, 180, -12, 11], [466, 150, -12, 2]], c.skin, c.light),
      // grows out of the body
      { way: [[316, 222, 0, 46]], fade: true, colour: c.skin },
    ],
    leg: paddle([[318, 240, 30, 32], [352, 276, 38, 22], [394, 284, 40, 16]], -0.1, c.skin, c.light),
    arm: paddle([[240, 214, 44, 22], [238, 270, 54, 19], [202, 298, 60, 15]], 2.6, c.skin, c.light),
    jaw, head, gasp: struck(head), lid: lids(head, c.light, c.ink),
  };
};
export const { size, layers, joints } = framed(parts, palettes, { farArm: [208, 222, 'body'], farLeg: [296, 250, 'body'], tail: [332, 224, 'body'], body: [250, 214], leg: [318, 240, 'body'], arm: [240, 214, 'body'], head: [210, 160, 'body'], gasp: [210, 160, 'head'], jaw: [196, 158, 'head'], lid: [0, 0, 'head'] });
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = {
  swim: { body: [0, -3, 1], head: [0, 0, -3], jaw: [0, 0, -3], tail: [0, 0, 9], arm: [0, 0, 20], farArm: [0, 0, -18], leg: [0, 0, -14], farLeg: [0, 0, 14] },
  hit: { body: [0, 0, 4], head: [0, 0, 8], jaw: [0, 0, -20], tail: [0, 0, -12] },
  win: { head: [0, 0, 4], jaw: [0, 0, 15], tail: [0, 0, -14], arm: [0, 0, 24], farArm: [0, 0, 18] },
  die: { body: [0, 0, 14], head: [0, 0, 14], jaw: [0, 0, -22], tail: [0, 0, 24], arm: [0, 0, -40], farArm: [0, 0, -30], leg: [0, 0, 30] },
};
