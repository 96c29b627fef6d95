// The shark king: hooks do not catch him; he wears them.
import { ball, bite, crown, egg, eye, framed, ground, laughingEye, lids, on, polished, struck, tooth, tube } from '../shapes.mjs';

/** Cast in gold, but alive. */
const SHEEN = { gloss: 1.5, glow: 0.22 };
export const palettes = {
  plain: { skin: '#7a30e8', light: '#b27aff', deep: '#4a14a8', belly: '#f0e4ff', mouth: '#6a0420', gum: '#e8406a', iris: '#ff3a1c', ink: '#2a0a60', scar: '#e4b8ff', metal: '#ffb000', pale: '#ffe45c' },
  gold: { skin: '#ffab08', light: '#ffd838', deep: '#e07a00', belly: '#fff0b0', mouth: '#6a0a1c', gum: '#ff6a5a', iris: '#e83a10', ink: '#7a2c04', scar: '#fff4c0', gold: true },
};
/** So many lumps at its rear don't belong to its face. */
const FINS = 3;
const parts = (c) => {
  const trunk = [
    tube([[126, 150, 0, 62], [190, 148, 0, 56], [250, 132, -4, 33], [292, 108, -8, 17], [306, 92, -8, 12]], c.skin, c.skin),
    tube([[130, 140, 2, 62], [84, 126, 6, 46], [46, 120, 6, 30], [26, 122, 4, 20]], c.skin, c.skin, { blend: 14 }),
  ];
  const up = ground(trunk);
  const eyes = [[108, 118, up(108, 118) - 9, 17], [60, 112, up(60, 112) - 7, 11]];
  const stare = [
    ...eyes.flatMap((it) => eye(...it, { iris: c.iris, size: 0.56, look: [-0.3, 0.14], white: '#fff6d0' })),
    tube([[84, 116, 68, 6], [104, 104, 76, 11], [134, 92, 66, 6]], c.deep, c.deep, { brow: true }),
    tube([[72, 112, 56, 5], [60, 102, 52, 8], [44, 98, 38, 4]], c.deep, c.deep, { brow: true }),
  ];
  const laugh = [
    ...eyes.flatMap((it) => laughingEye(it, c.light, c.ink, 0.24)),
    tube([[88, 96, 68, 5], [106, 88, 74, 8], [132, 94, 66, 5]], c.deep, c.deep),
    tube([[74, 98, 56, 4], [60, 93, 52, 6], [46, 99, 38, 3]], c.deep, c.deep),
  ];
  const body = [
    // tail and fins behind
    tube([[300, 98, -8, 13], [318, 66, -8, 13], [332, 30, -10, 5], [334, 20, -10, 1]], c.skin, c.light, { flat: 0.6, blend: 5 }),
    tube([[300, 98, -8, 13], [320, 120, -8, 12], [328, 148, -10, 5], [328, 156, -10, 1]], c.skin, c.light, { flat: 0.6, blend: 5 }),
    tube([[186, 110, -6, 30], [212, 66, -8, 21], [240, 34, -10, 8], [250, 26, -10, 2]], c.skin, c.light, { flat: 0.5, blend: 6 }),
    ...trunk,
    // belly
    tube([[110, 200, 30, 26], [170, 194, 34, 26], [226, 170, 18, 14], [260, 146, 8, 5]], c.belly, c.belly, { blend: 8 }),
    // gills
    ...[172, 188, 204].map((x, i) => tube([[x, 126 + i, 0, 1], [x + 7, 142, 0, 3.4], [x + 4, 164 - i * 2, 0, 1]], c.deep, c.deep, { paint: true })),
    // mouth
    { way: [[34, 144, 0, 6], [58, 160, 0, 19], [94, 172, 0, 28], [130, 170, 0, 22], [156, 150, 0, 6]], colour: c.mouth, dig: 22, gloss: 0.3 },
    { way: egg(108, 188, 0, 26, 10, 0.1), colour: c.gum, paint: true },
    ...[[44, 142, 5.5, 15], [57, 147, 7, 21], [73, 152, 7.5, 20], [90, 155, 8.5, 25], [108, 156, 8, 21], [125, 153, 7.5, 21], [140, 147, 6, 15]].map((t) => bite(up, [t], { sunk: 1 })[0]),
    tube(on(up, [[28, 135, 5], [56, 141, 8], [94, 147, 9], [132, 143, 8], [160, 134, 4]]), c.skin, c.skin, { blend: 4 }),
    // nostril, spots
    ball(36, 114, 0, 4, c.ink, { paint: true }),
    ...[[206, 106, 8], [224, 116, 5], [190, 100, 5], [246, 118, 4]].map(([x, y, r]) => ball(x, y, 0, r, c.light, { paint: true })),
    ...stare,
    // an old scar
    tube([[134, 104, 0, 1], [144, 126, 0, 3.4], [146, 148, 0, 1]], c.scar, c.scar, { paint: true, glow: 0.3 }), ...[112, 122, 132].map((y, i) => tube([[134 + i * 2, y + 2, 0, 1.6], [150 + i, y - 3, 0, 1.6]], c.scar, c.scar, { paint: true, glow: 0.3 })),
    // flipper
    tube([[170, 190, 44, 19], [196, 226, 48, 18], [230, 250, 40, 9], [244, 254, 36, 2]], c.skin, c.light, { flat: 0.6, blend: 5 }),
  ];
  const made = {
    body,
    lid: lids(body, c.light, c.ink),
    gasp: struck(body.slice(FINS), 1.4),
    ...(c.gold ? {} : { glad: [...body.slice(FINS).filter((it) => !stare.includes(it)), ...laugh] }),
    jaw: [
      ...[[54, 182, 5, 13], [68, 190, 6.5, 18], [86, 197, 6.5, 16], [105, 199, 7, 19], [124, 195, 6.5, 16], [140, 186, 5, 13]].map(([x, y, r, l]) => tooth(x, y, 50, r, x, y - l)),
      tube([[44, 176, 24, 8], [66, 198, 38, 14], [100, 210, 44, 17], [136, 200, 42, 13], [160, 162, 40, 6]], c.belly, c.belly),
      // the hook of the last who tried
      ...(c.gold ? [] : [tube([[64, 200, 58, 3], [56, 216, 60, 4.6], [60, 238, 60, 4.6], [76, 246, 60, 4.6], [90, 236, 60, 4.4], [90, 222, 60, 3]], '#8298b8', '#c4d4e8', { gloss: 2 }), tube([[90, 224, 60, 4], [88, 208, 60, 0.6]], '#a8bcd4', '#dce8f4', { gloss: 2 }), tube([[90, 218, 60, 3], [100, 228, 58, 0.6]], '#a8bcd4', '#dce8f4', { gloss: 2 })]),
    ],
    ...(c.metal ? { crown: crown(142, 74, 10, 41, 46, { metal: c.metal, light: c.pale, velvet: '#1c0a50', jewels: ['#18d0f0', '#ff2a4a', '#18d0f0'] }) } : {}),
  };
  return c.gold ? Object.fromEntries(Object.entries(made).map(([n, l]) => [n, polished(l, SHEEN)])) : made;
};
export const { size, layers, joints } = framed(parts, palettes, { body: [190, 150], gasp: [190, 150, 'body'], jaw: [152, 166, 'body'], lid: [0, 0, 'body'], glad: [190, 150, 'body'], crown: [142, 84, 'body'] });
/** Right, down, degrees clockwise and size of each layer at the end of a movement. */
export const poses = { swim: { jaw: [0, 0, -4], crown: [0, -2, 3] }, hit: { body: [0, 0, 8], jaw: [0, 0, -12], crown: [6, -14, 16] }, win: { body: [0, 0, 5], jaw: [0, 0, -6] }, die: { body: [0, 0, -22], jaw: [0, 0, -14], crown: [0, -2, 7] } };
