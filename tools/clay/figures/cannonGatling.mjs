// The free Gatling gun: six barrels turn before a red drum; three pictures from one barrel to the next.

import { around, band, breech, fire, foot, lathe, METAL, X, Y } from '../shapes/greatCannons.mjs';
import { ball, oval, ring, star, tube } from '../shapes.mjs';

export { frames, size } from '../shapes/greatCannons.mjs';
export const hidden = ['barrels1', 'barrels2'];

const DARK = '#34425e', RED = '#e0301c', GOLD = '#ffb000', PALE = '#ffe24e';
/** Six barrels, of which the front one stands `turn` thirds of a step on. */
const barrels = (turn) => {
  const six = Array.from({ length: 6 }, (_, i) => ((i + turn / 3) / 6) * Math.PI * 2).sort((a, b) => Math.cos(a) - Math.cos(b));
  return [
    lathe([[230, 30], [60, 30]], -10, DARK),
    ...six.flatMap((a) => {
      const [x, z, y] = [X + Math.sin(a) * 50, Math.cos(a) * 40, 44 + Math.cos(a) * 22];
      return [
        tube([[x, 236, z, 18], [x, y + 10, z, 18]], '#8298bc', '#c4d4ec', { gloss: 1.6 }),
        { way: ring(x, y, z + 14, 15, 5, 0.6), colour: '#e4eefc', gloss: 1.6 },
        { area: oval(x, y, 13, 8), z: z + 14, round: 2, colour: '#0c1426', gloss: 0 },
      ];
    }),
  ];
};
export const layers = {
  base: [
    ...foot(92, ['#4a5a7c', '#222c44', GOLD]),
    ...around(8, 79, (x, y) => ball(x, y, -8, 9, '#c4d4ec', { gloss: 2 }), Math.PI / 8),
  ],
  belt: [],
  crank: [
    tube([[X - 92, 300, -6, 11], [X - 124, 262, -2, 10]], GOLD, GOLD, METAL), ball(X - 92, 300, -2, 19, GOLD, METAL), ball(X - 127, 258, 2, 19, RED, { gloss: 2 }),
  ],
  barrels0: barrels(0), barrels1: barrels(1), barrels2: barrels(2),
  drum: [
    band(106, 68, 10, GOLD, GOLD, METAL), band(176, 68, 10, GOLD, GOLD, METAL),
    lathe([...breech(80, 398), [270, 82], [240, 78], [226, 70]], 4, RED, { gloss: 1.5 }),
    band(234, 74, 13, GOLD, GOLD, METAL), band(344, 80, 11, GOLD, GOLD, METAL),
    { area: oval(X, 292, 44, 42), z: 84, round: 8, colour: '#fff4dc' }, { area: star(X, 294, 36, 16), z: 92, round: 8, sharp: true, colour: GOLD, ...METAL },
  ],
  shot: [
    { halo: [60, 60, 60], colour: '#ffbe46', strength: 2.2 },
    ...fire([[60, 96, 1.57, 82, 0.2, 20]], -10),
    tube([[60, 108, 10, 25], [60, 60, 10, 25]], GOLD, GOLD, METAL), tube([[60, 64, 12, 24], [60, 40, 12, 20], [60, 10, 12, 3]], '#e0301c', '#ff7a4a', { gloss: 1.6 }), tube([[38, 66, 32, 4], [60, 72, 38, 5], [82, 66, 32, 4]], PALE, PALE, METAL),
  ],
};
const bullet = (x, y, a) => [tube([[x - Math.cos(a) * 20, y - Math.sin(a) * 20, -20, 9], [x + Math.cos(a) * 8, y + Math.sin(a) * 8, -20, 9]], GOLD, GOLD, METAL), tube([[x + Math.cos(a) * 10, y + Math.sin(a) * 10, -20, 8], [x + Math.cos(a) * 26, y + Math.sin(a) * 26, -20, 2]], '#c86a3a', '#ffb48a')];
layers.belt = [[258, 262, -0.5], [276, 276, -0.2], [290, 296, 0.1], [298, 318, 0.35], [298, 342, 0.6]].flatMap(([x, y, a]) => bullet(x, y, a));
export const joints = { base: [X, Y], belt: [X, Y, 'drum'], crank: [X - 92, 300, 'drum'], barrels0: [X, Y, 'drum'], barrels1: [X, Y, 'drum'], barrels2: [X, Y, 'drum'], drum: [X, Y], shot: [60, 60] };
export const poses = { idle: {}, fire: { drum: [0, 6], belt: [0, -6], crank: [0, 0, 120] } };
