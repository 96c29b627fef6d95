// The whale king: so great that his crown never reached his head; it rides on his fountain.
import { ball, bite, crown, egg, eye, framed, ground, laughingEye, lids, on, tube } from '../shapes.mjs';

export const palettes = { plain: { skin: '#2478ee', light: '#5cb4ff', deep: '#1450c0', belly: '#e4f4ff', fold: '#9cccf4', water: '#38a8ff', foam: '#f4fdff', mouth: '#4a0a3c', tongue: '#ff6a90', iris: '#ff9a10', ink: '#0c2a70' } };
const parts = (c) => {
  const trunk = [
    tube([[146, 206, 0, 82], [212, 214, -2, 66], [262, 196, -6, 42], [286, 158, -8, 25], [288, 118, -8, 15]], c.skin, c.skin),
    { way: egg(124, 198, 4, 98, 82, 0.1), colour: c.skin, blend: 14 },
  ];
  const up = ground(trunk);
  const eyes = [[154, 184, up(154, 184) - 12, 19]];
  const water = { glow: 0.3, gloss: 1.6 };
  const flank = [
    ...trunk,
    ...[[196, 150, 13], [222, 164, 8], [186, 132, 6], [246, 170, 6], [104, 132, 8], [84, 142, 5]].map(([x, y, r]) => ball(x, y, 0, r, c.light, { paint: true })),
    // the far end of the belly
    tube([[150, 262, 34, 34], [206, 262, 26, 26], [248, 238, 10, 12]], c.belly, c.belly, { blend: 6, groove: [9, 2] }),
  ];
  const blowhole = tube([[98, 114, 20, 6], [108, 121, 28, 7], [122, 124, 32, 7], [136, 121, 28, 7], [146, 114, 20, 6]], c.skin, c.light, { blend: 3 });
  const flipper = tube([[190, 240, 60, 20], [214, 268, 66, 21], [246, 288, 58, 13], [264, 290, 50, 4]], c.skin, c.light, { flat: 0.6, blend: 4 });
  const chin = tube([[31, 217, 20, 7], [52, 254, 34, 22], [98, 272, 42, 32], [148, 260, 44, 25], [177, 226, 44, 8]], c.belly, c.belly, { groove: [13, 2.6] });
  const body = [
    // flukes
    tube([[288, 118, -8, 14], [270, 92, -6, 18], [240, 76, -8, 11], [224, 78, -10, 4]], c.skin, c.light, { flat: 0.6, blend: 6 }),
    tube([[288, 118, -8, 14], [300, 88, -6, 18], [318, 66, -8, 9], [322, 56, -10, 3]], c.skin, c.light, { flat: 0.6, blend: 6 }),
    ...flank,
    // mouth, and teeth like a piano's
    { way: [[34, 208, 0, 8], [62, 226, 0, 22], [102, 236, 0, 27], [142, 232, 0, 20], [172, 214, 0, 5]], colour: c.mouth, dig: 20, gloss: 0.3 },
    ...bite(up, [[44, 212, 7, 9], [60, 218, 8.5, 11], [78, 223, 9, 11], [97, 225, 9, 12], [116, 224, 8.6, 11], [134, 221, 7.8, 10], [149, 216, 6.5, 9]], { sharp: false, sunk: 0.7 }),
    tube(on(up, [[27, 200, 6], [56, 209, 10], [98, 214, 12], [140, 209, 10], [172, 198, 6], [184, 184, 3]]), c.skin, c.skin, { blend: 5 }),
    ...eye(...eyes[0], { iris: c.iris, size: 0.6, look: [-0.3, 0.1] }),
    // the far eye looks round the corner
    ...eye(70, 178, up(70, 178) - 12, 14, { iris: c.iris, size: 0.6, look: [-0.3, 0.1] }),
    // heavy lids: he has seen it all
    tube(on(up, [[134, 178, 4], [154, 172, 10], [176, 180, 4]], -0.5), c.light, c.light, { gloss: 0.8 }),
    tube(on(up, [[56, 173, 3], [69, 168, 7.5], [84, 173, 3]], -0.5), c.light, c.light, { gloss: 0.8 }),
    tube(on(up, [[128, 152, 4], [156, 140, 8], [186, 154, 4]], 0), c.deep, c.deep),
    tube(on(up, [[54, 150, 3], [70, 142, 6.5], [90, 150, 3]], 0), c.deep, c.deep),
    blowhole, flipper,
  ];
  // nobody has ever dared to
  const gasp = [
    ...flank, chin,
    { way: egg(100, 234, 0, 40, 25), colour: c.mouth, dig: 24, gloss: 0.3 },
    ball(100, 250, 0, 19, c.tongue, { paint: true, cut: [0, 1, 254] }),
    ...bite(up, [[80, 219, 8, 8], [97, 216, 9, 9], [115, 218, 8.4, 8]], { sharp: false, sunk: 0.7 }),
    ...eye(156, 180, up(154, 184) - 12, 27, { iris: c.iris, size: 0.36, look: [-0.06, 0.04] }),
    ...eye(70, 176, up(70, 178) - 12, 21, { iris: c.iris, size: 0.36, look: [-0.06, 0.04] }),
    tube(on(up, [[126, 140, 4], [156, 130, 8], [188, 146, 4]], 0), c.deep, c.deep),
    tube(on(up, [[50, 148, 3], [68, 138, 6.5], [90, 142, 3]], 0), c.deep, c.deep),
    blowhole, flipper,
  ];
  // his own joke: he has made the fountain throw up the crown
  const glad = [
    ...flank, chin,
    { way: [[46, 208, 0, 7], [72, 226, 0, 22], [104, 236, 0, 32], [140, 228, 0, 24], [168, 204, 0, 6]], colour: c.mouth, dig: 24, gloss: 0.3 },
    ball(106, 256, 0, 24, c.tongue, { paint: true, cut: [0, 1, 267] }),
    ...bite(up, [[62, 212, 8, 9], [79, 215, 9, 11], [98, 216, 9.4, 12], [117, 215, 9.2, 12], [135, 211, 8.4, 10]], { sharp: false, sunk: 0.7 }),
    tube(on(up, [[34, 196, 5], [58, 206, 9], [98, 209, 9], [138, 204, 9], [168, 194, 6], [180, 182, 3]]), c.skin, c.skin, { blend: 5 }),
    ...laughingEye([156, 176, up(154, 184) - 12, 21], c.light, c.ink),
    ...laughingEye([70, 174, up(70, 178) - 12, 16], c.light, c.ink),
    tube(on(up, [[128, 142, 4], [156, 130, 8], [186, 144, 4]], 0), c.deep, c.deep),
    tube(on(up, [[52, 146, 3], [70, 136, 6.5], [90, 142, 3]], 0), c.deep, c.deep),
    blowhole, flipper,
  ];
  return {
    // it comes from deep inside his head: however high it lifts the crown, its end is never seen
    fountain: [
      ...[-1, 1].flatMap((side) => {
        const falls = (beads, ...look) => tube(beads.map(([x, y, r]) => [122 + side * x, y, 0, r]), ...look);
        return [
          falls([[6, 86, 18], [32, 64, 17], [56, 63, 15], [72, 76, 11], [78, 90, 7]], c.water, c.water, water),
          falls([[8, 82, 6], [32, 58, 10], [57, 59, 9], [73, 75, 7], [79, 92, 6]], c.foam, c.foam, { ...water, paint: true, soft: 5 }),
          ...[[84, 106, 5.5], [88, 119, 4], [88, 70, 5], [74, 48, 3.5]].map(([x, y, r]) => ball(122 + side * x, y, 0, r, c.foam, water)),
        ];
      }),
      tube([[122, 190, 0, 23], [122, 110, 0, 23], [122, 68, 0, 27]], c.water, c.water, { ...water, blend: 8 }),
      ...[[108, 4], [123, 8], [138, 3]].map(([x, r]) => tube([[x, 190, 0, r], [x, 72, 0, r]], c.foam, c.foam, { ...water, paint: true, soft: 4 })),
      // the crown sits in its foam
      ...[[82, 55, 11], [163, 54, 14], [98, 62, 15], [146, 66, 11], [129, 68, 15], [113, 70, 10]].map(([x, y, r]) => ball(x, y, 22, r, c.foam, { ...water, blend: 9 })),
    ],
    body,
    jaw: [chin],
    gasp,
    lid: lids(body, c.light, c.ink),
    glad, // who laughs doesn't blink
    crown: crown(122, 34, 30, 40, 39),
  };
};
export const { size, layers, joints } = framed(parts, palettes, { body: [190, 210], fountain: [122, 118, 'body'], crown: [122, 44, 'body'], jaw: [174, 220, 'body'], gasp: [190, 210, 'body'], glad: [190, 210, 'body'], lid: [0, 0, 'body'] });
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = { swim: { crown: [0, -5, 4], fountain: [0, -5], jaw: [0, 0, -2] }, hit: { crown: [0, -30, -14], fountain: [0, -30], jaw: [0, 0, -7] }, win: { crown: [0, -18, 8], fountain: [0, -12] }, proud: { body: [0, 12, 7], crown: [0, -34, 4], fountain: [0, -26, 0, 1.15] }, die: { body: [0, 0, -10], crown: [-8, 70, -14], fountain: [0, 38, 0, 0.5], jaw: [0, 0, -4] } };
