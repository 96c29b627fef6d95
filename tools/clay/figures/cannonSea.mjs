// The Sea God's cannon: himself, in a crown of shell, with his trident, whose middle prong shoots. The sea is his beard.

import { around, band, both, fire, foot, lathe, METAL, mouth, X, Y } from '../shapes/greatCannons.mjs';
import { ball, eye, lids, tube, wind } from '../shapes.mjs';

export { frames, size } from '../shapes/greatCannons.mjs';

const SKIN = '#f2a064', SEA = '#1470dc', DEEP = '#0c3aa8', AQUA = '#2fd0ee', MIST = '#c8f6ff', FOAM = '#ffffff', TEAL = '#0aa89c', GOLD = '#ffb000', PALE = '#ffe24e';
/** The head of a prong: its point, and how wide and long it is. */
const head = (x, y, wide, long, z) => ({ area: [[x, y], [x, y], [x + wide, y + long], [x + wide, y + long], [x + wide * 0.36, y + long * 0.84], [x, y + long * 0.94], [x - wide * 0.36, y + long * 0.84], [x - wide, y + long], [x - wide, y + long]], z, round: 15, colour: GOLD, ...METAL });
/** A wave of the beard: it falls, swings, and breaks in a curl of foam. */
const wave = (x, y, angle, long, r, swing, curl, z, colour, tip) => {
  const way = wind(x, y, angle, long, r, (t) => swing + curl * t ** 4, { z, steps: 30 }).map(([a, b, c], i) => [a, b, c + i * 0.3, r * (0.16 + 0.84 * Math.sin(Math.PI * (0.3 + (0.7 * i) / 30)) ** 0.8)]);
  const crest = way.slice(-13).map(([a, b, c, w], i) => [a, b, c + 1.5, w * Math.min(1.15, 0.7 + i * 0.12)]);
  return [{ way, colour, tip, blend: 3 }, { way: crest, colour: MIST, tip: FOAM, blend: 6 }];
};
const tine = [
  tube([[X - 10, 214, -30, 18], [X - 66, 212, -28, 20], [X - 112, 180, -16, 19], [X - 122, 132, -6, 16], [X - 118, 86, -6, 14]], GOLD, GOLD, METAL),
  head(X - 118, 4, 44, 100, -4),
  ball(X - 119, 146, 12, 14, '#18e0d0', { gloss: 2, glow: 0.3 }),
];
const rib = (i) => -1.2 + i * 0.4;
const face = [
  ball(X, 262, 10, 52, SKIN), tube([[X - 22, 282, 20, 34], [X + 22, 282, 20, 34]], SKIN, SKIN, { blend: 12 }),
  ...both(eye(X - 23, 258, 48, 17, { iris: '#14c8e8', look: [0.16, 0.1], size: 0.68 })),
  tube([[X, 250, 56, 8], [X, 280, 68, 14]], SKIN, '#ff8a5a', { blend: 6 }),
];
const brows = both([tube([[X - 62, 226, 44, 3], [X - 42, 234, 66, 12], [X - 10, 250, 78, 8]], MIST, FOAM)]);
export const layers = {
  base: [
    ...foot(92, [GOLD, DEEP, PALE], METAL),
    ...around(12, 80, (x, y) => ball(x, y, -8, 9, '#fff4fa', { gloss: 2 }), Math.PI / 12),
  ],
  tineLeft: tine,
  tineRight: [],
  barrel: [
    lathe([[230, 44], [190, 38], [130, 34], [80, 32]], 0, TEAL, { gloss: 1.6 }),
    // his crown is a shell
    ...[0, 1, 2, 3, 4, 5, 6].map((i) => tube([[X, 244, 14, 12], [X + Math.sin(rib(i)) * 48, 244 - Math.cos(rib(i)) * 46, 34, 13], [X + Math.sin(rib(i)) * 84, 244 - Math.cos(rib(i)) * 76, 26, 15]], '#ff7a6a', '#ffe4cc', { flat: 0.7, blend: 1 })),
    band(138, 36, 10, GOLD, GOLD, METAL),
    head(X, 0, 72, 116, 26),
    ...mouth(X, 66, 46, 28, 9, PALE, { ...METAL, light: '#2af0d8', dark: '#04283c', tall: 0.66 }),
    // the beard
    ...both([
      ...wave(X - 44, 276, 2.5, 112, 19, -0.6, 11, 0, DEEP, AQUA),
      ...wave(X - 40, 290, 2.3, 124, 20, -0.7, 10, 8, SEA, AQUA),
      ...wave(X - 28, 302, 2.05, 116, 20, -0.6, 10, 16, DEEP, AQUA),
    ]),
    ...face,
    ...both(wave(X - 10, 308, 1.8, 100, 20, -0.2, 9, 30, SEA, AQUA)),
    ...brows,
    // his moustache
    ...both([tube([[X - 4, 292, 74, 8], [X - 28, 300, 72, 13], [X - 54, 296, 58, 11], [X - 72, 278, 48, 7], [X - 70, 262, 46, 2]], MIST, FOAM, { groove: [5, 1] })]),
    ball(X, 206, 62, 15, '#18e0d0', { gloss: 2.2, glow: 0.3 }),
  ],
  lid: lids([...face, ...brows], '#d8703e'),
  shot: [
    { halo: [60, 56, 58], colour: '#4af4d8', strength: 2.2 },
    ...fire([[38, 66, 1.95, 84, -0.7, 16], [82, 66, 1.19, 84, 0.7, 16], [60, 66, 1.57, 116, 0.5, 22]], -6, [['#0a8ac0', '#1ac0d8'], ['#1ad0d0', '#4af0e0'], ['#b0fff0', '#ffffff']]),
    ball(60, 50, 10, 34, '#18c8c8', { glow: 0.5, gloss: 1.5 }), ball(60, 50, 0, 29, '#f4fffc', { paint: true, soft: 22, glow: 0.9, gloss: 2 }),
  ],
};
layers.tineRight = both(tine).slice(tine.length);
export const joints = { base: [X, Y], barrel: [X, Y], tineLeft: [150, 214, 'barrel'], tineRight: [210, 214, 'barrel'], lid: [X, 258, 'barrel'], shot: [60, 60] };
export const poses = { idle: { tineLeft: [0, 0, -1.5], tineRight: [0, 0, 1.5] }, fire: { barrel: [0, 30], tineLeft: [0, 0, -14], tineRight: [0, 0, 14] } };
