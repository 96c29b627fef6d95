// The prawn marshal: never lost a battle, for he reports on them himself; his feelers are the feathers of his helmet.

import { along, ball, egg, eye, flame, framed, lids, squeezedEye, struck, tube } from '../shapes.mjs';

export const palettes = { plain: { skin: '#ff4a1c', light: '#ff9a5a', deep: '#b8141c', trim: '#ffb400', pale: '#ffe45c', flag: '#1a54e0', flagTip: '#3a9cff', belly: '#ffd0a0', iris: '#12a070', ink: '#5a0a14', steel: '#b8cce4', wood: '#7a3a1c', tassel: '#ff2a6a' } };
/** So many plates, two lumps each, are on his tail. */
const REAR = 3 * 2;
const parts = (c) => {
  const spine = [[128, 168, 6, 46], [168, 146, 4, 50], [218, 148, 2, 46], [260, 176, 0, 38], [274, 220, -2, 30], [252, 256, -4, 23], [216, 268, -6, 16]];
  const all = [...along(spine, 5)], pick = (t) => all[Math.round(t * (all.length - 1))];
    // plates, each over the one behind it
  const plates = [0.94, 0.82, 0.7, 0.58, 0.46, 0.34].flatMap((t) => {
    const [a, b] = [pick(t), pick(Math.max(0, t - 0.07))], [x, y, z, r] = a, d = Math.hypot(b[0] - x, b[1] - y), [dx, dy] = [(b[0] - x) / d, (b[1] - y) / d];
    const rim = Array.from({ length: 9 }, (_, i) => { const s = -1.45 + (2.9 * i) / 8, w = Math.sin(s) * r * 1.08; return [x - dy * w - dx * Math.cos(s) * r * 0.26, y + dx * w - dy * Math.cos(s) * r * 0.26, z + Math.cos(s) * r * 1.0, r * 0.1 + 1]; });
    return [tube([[x, y, z, r * 1.07], [b[0], b[1], b[2], b[3] * 0.98]], c.skin, c.light), tube(rim, c.trim, c.pale, { gloss: 1.6 })];
  });
  const feather = (way) => { const f = [...along(way, 5)], lumps = [tube(way, c.trim, c.pale, { gloss: 1.2 })]; for (let i = 6; i < f.length; i += 7) lumps.push(ball(f[i][0], f[i][1], 0, f[i][3] + 1, c.deep, { paint: true })); return lumps; };
  const flag = (x, y, x1, y1, s) => { const [dx, dy] = [x1 - x, y1 - y], at = (t, w) => [x + dx * t - dy * w * s, y + dy * t + dx * w * s]; return [
    ...[0.5, 0.64, 0.78, 0.92].map((t, i) => tube([[...at(t, 0), -8, 10], [...at(t * 0.7 + 0.24, 0.26), -8, 8 - i * 0.5], [...at(0.74, 0.56), -8, 2]], c.flag, c.flagTip, { flat: 0.5, blend: 3 })),
    tube([[...at(0.96, 0), -2, 4], [...at(0.86, 0.28), -2, 4], [...at(0.72, 0.58), -2, 3]], c.trim, c.pale, { gloss: 1.6 }),
    tube([[x, y, -4, 4], [x1, y1, -4, 4]], c.trim, c.pale, { gloss: 1.6 }), ball(x1, y1, -2, 7, c.trim, { gloss: 1.8 }),
  ]; };
  const eyes = [[112, 142, 48, 21], [72, 142, 40, 15]];
  const flags = [...flag(196, 150, 184, 34, 1), ...flag(214, 150, 246, 42, 1), ...flag(230, 156, 300, 76, 1)];
  const feelers = [
    ...feather([[112, 84, 0, 6], [128, 24, 0, 8], [188, -14, 0, 8], [262, 4, 0, 7], [316, 52, 0, 5], [334, 96, 0, 2]]),
    ...feather([[92, 84, 0, 6], [92, 22, 0, 8], [52, -14, 0, 8], [4, -2, 0, 7], [-24, 36, 0, 5], [-26, 70, 0, 2]]),
  ];
  const helmet = [
    tube([[66, 112, 20, 16], [100, 94, 24, 34], [132, 110, 16, 28]], c.trim, c.trim, { gloss: 1.6 }), tube([[98, 74, 20, 13], [98, 54, 20, 8], [98, 38, 20, 2]], c.trim, c.pale, { gloss: 1.6, blend: 4 }),
    ball(98, 64, 26, 10, c.tassel, { gloss: 1.4 }), tube([[50, 120, 34, 7], [76, 118, 52, 9], [110, 116, 58, 9], [146, 124, 36, 7]], c.trim, c.pale, { gloss: 1.7 }),
    ball(86, 94, 52, 11, c.tassel, { gloss: 2.2, flat: 0.7 }), ...[[62, 106], [112, 94], [130, 104]].map(([x, y]) => ball(x, y, 46, 5, c.flagTip, { gloss: 2 })),
  ];
  const under = (from, to) => spine.slice(from, to).map(([x, y, z, r]) => [x, y, z - 4, r * 0.98]);
  const rear = [
    // its fan
    ...[[170, 290, 12], [160, 268, 14], [170, 246, 12]].map(([x, y, r]) => tube([[214, 268, -8, 11], [(214 + x) / 2, (268 + y) / 2, -8, r], [x, y, -10, r * 0.6]], c.deep, c.light, { flat: 0.6 })),
    tube(under(3), c.skin), ...plates.slice(0, REAR),
  ];
  const head = [
    { way: egg(98, 148, 10, 56, 42, 0.06), colour: c.skin },
    tube([[80, 176, 20, 24], [108, 184, 20, 22]], c.belly, c.belly, { blend: 8 }),
    ...eyes.toReversed().flatMap(([x, y, z, r]) => eye(x, y, z, r, { iris: c.iris, size: 0.56, look: [-0.3, 0.06] })),
    tube([[68, 186, 0, 1], [84, 182, 0, 3], [102, 188, 0, 1]], c.ink, c.ink, { paint: true }),
  ];
  const squeezed = eyes.flatMap((it, i) => squeezedEye(it, i ? 1 : -1, c.skin, c.ink, 0.18));
  const brow = [tube([[92, 138, 70, 5], [112, 126, 76, 9], [138, 118, 62, 4]], c.ink)], farBrow = [tube([[84, 138, 60, 4], [72, 128, 60, 8], [52, 124, 46, 4]], c.ink)];
  const moustache = [[88, 0.5, 70, 0.7, 52], [78, 2.6, 66, -0.7, 46]].map(([x, turn, long, bend, z]) => ({ way: flame(x, 170, turn, long, bend, 11, z, 4), colour: c.ink, tip: c.deep, groove: [7, 1.6] }));
  const body = [
    // legs
    ...[[150, 196, 140, 236], [174, 192, 172, 236], [198, 190, 202, 230], [222, 196, 226, 226]].map(([x, y, x1, y1]) => tube([[x, y, 0, 9], [x1 + 8, (y + y1) / 2, 4, 7], [x1 - 6, y1, 4, 2]], c.light, c.deep)),
    tube(under(0, 5), c.skin), ...plates.slice(REAR),
    // breastplate
    tube([[122, 196, 20, 30], [148, 178, 26, 38]], c.deep, c.skin, { blend: 4 }),
  ];
  const spear = [
    tube([[44, 314, 50, 5], [30, 130, 50, 5]], c.wood, '#b8642c'), tube([[32, 136, 50, 9], [30, 104, 50, 17], [26, 74, 50, 9], [24, 50, 50, 0.6]], c.steel, '#ffffff', { flat: 0.5, gloss: 2 }), ball(31, 134, 54, 9, c.trim, { gloss: 1.8 }),
    ...[-1, 0, 1].map((i) => ({ way: flame(32, 142, 1.4 + i * 0.4, 40, 0.3 * i, 8, 56, 2), colour: c.tassel, tip: '#ff8ab0', groove: [5, 1.4] })),
    tube([[132, 206, 40, 17], [100, 236, 50, 15], [62, 226, 58, 13]], c.skin, c.light), tube([[110, 230, 60, 8], [94, 240, 64, 17], [80, 232, 60, 8]], c.trim, c.pale, { gloss: 1.6, flat: 0.7 }),
    // a pincer for a hand
    tube([[60, 226, 60, 17], [40, 212, 66, 13], [24, 216, 66, 2]], c.skin, c.light), tube([[56, 234, 62, 14], [38, 240, 66, 10], [24, 230, 66, 2]], c.skin, c.light, { blend: 3 }),
  ];
  return { feelers, flags, rear, body, head, gasp: struck(head), lid: lids(head, c.light, c.ink), squeezed, moustache, helmet, farBrow, brow, spear };
};
export const hidden = ['squeezed'];
export const { size, layers, joints } = framed(parts, palettes, {
  feelers: [102, 84, 'helmet'], flags: [214, 160, 'body'], rear: [262, 182, 'body'], body: [180, 180], head: [148, 170, 'body'], gasp: [148, 170, 'head'],
  lid: [0, 0, 'head'], squeezed: [0, 0, 'head'], moustache: [84, 168, 'head'], helmet: [140, 124, 'head'], farBrow: [70, 128, 'head'], brow: [114, 127, 'head'], spear: [132, 206, 'body'],
});
/** Right, down, degrees clockwise and size of each layer at the end of a movement. Arm and spear leave his face free. */
export const poses = {
  swim: { body: [0, -4, 2], feelers: [0, 0, 5], flags: [0, 0, 4], rear: [0, 0, 11], spear: [0, 0, -3] },
  // he ducks; his helmet jumps, and all that he wears flies back
  hit: {
    body: [18, 4, 10], head: [10, 12, 8], helmet: [6, -34, 18], feelers: [0, 0, 22], flags: [0, 0, 28], moustache: [0, 0, 20],
    farBrow: [2, -8, 10], brow: [2, -8, -6], rear: [0, 0, 26], spear: [-22, 16, -10],
  },
  // and now he means it
  scold: { body: [-16, 2, -8], head: [-8, 0, -4], feelers: [0, 0, -20], flags: [0, 0, -10], farBrow: [0, 0, 6, 1.2], brow: [0, 0, -6, 1.2], rear: [0, 0, -16], spear: [-14, 6, -44] },
  win: { body: [0, -6, 4], feelers: [0, 0, 7], flags: [0, 0, 7], rear: [0, 0, -20], spear: [-16, 4, -18] },
  raise: { body: [8, -2, 4], rear: [0, 0, 10], spear: [6, 14, -12] },
  strike: { body: [-30, 4, -9], feelers: [0, 0, 12], flags: [0, 0, 12], rear: [0, 0, -26], spear: [0, 4, -40, 1.1] },
  die: { body: [0, 0, 22], feelers: [0, 4, -12, 0.88], flags: [0, 0, -14], helmet: [0, -4, 4], farBrow: [0, -14, -50], brow: [0, -16, 44], rear: [0, 0, 30], spear: [-10, 20, -46] },
};
