// What the great cannons have beyond others: tubes side by side, hoops that go round them, a breech, a foot, and fire.
import { fine, flame, mirror, oval, ring } from '../shapes.mjs';
import { around, frames, size, lathe as turned, X, Y } from './cannons.mjs';

export { around, frames, size, X, Y };
export const METAL = { metal: 1, gloss: 1.7, glow: 0.1 };

export const both = (lumps) => [...lumps, ...mirror(lumps, X)];
/** Turned on a lathe, from [y, radius] to [y, radius], upwards; `z`: how far before its middle. */
export const lathe = (profile, z, colour, more) => turned(profile, { colour, ...more }, X, z);
/** A hoop around a tube. */
export const band = (y, r, fat, colour, tip = colour, { z = 0, bow = 0.16, ...more } = {}) => ({
  way: [-1.5, -1.1, -0.7, -0.35, 0, 0.35, 0.7, 1.1, 1.5].map((a) => [
    X + Math.sin(a) * r,
    y + Math.cos(a) * r * bow,
    z + Math.cos(a) * r,
    fat,
  ]),
  colour,
  tip,
  ...more,
});
/** The mouth of a tube: a rim, and the dark in it, in which something glows. */
export const mouth = (x, y, z, r, fat, rim, { tall = 0.36, dark = '#1a0a20', light, ...more } = {}) => [
  { area: oval(x, y, r + fat * 0.4, (r + fat * 0.4) * tall), z: z - fat, round: 3, colour: dark, gloss: 0 },
  ...(light
    ? [
        {
          way: [
            [x - r * 0.4, y + r * tall * 0.3, 0, r * tall * 0.7],
            [x + r * 0.4, y + r * tall * 0.3, 0, r * tall * 0.7],
          ],
          colour: light,
          paint: true,
          soft: r * 0.3,
          glow: 1,
          gloss: 0,
        },
      ]
    : []),
  { way: ring(x, y, z, r, fat, tall), colour: rim, ...more },
];
/** A round foot, seen from above. */
export const foot = (r, colours, more = {}) => {
  const [edge, inner, light] = colours;
  return [
    { area: oval(X, Y, r, r), z: -30, round: 16, colour: edge, ...more },
    { way: ring(X, Y, -16, r * 0.86, r * 0.09), colour: light, ...more },
    { area: oval(X, Y, r * 0.72, r * 0.72), z: -14, round: 10, colour: inner },
  ];
};
/** A breech that ends round, up to [y, radius] of the tube above it. */
export const breech = (r, bottom = 392) => [
  [bottom, r * 0.1],
  [bottom - 3, r * 0.34],
  [bottom - 11, r * 0.6],
  [bottom - 26, r * 0.84],
  [bottom - 50, r],
];
/** Fire, red outside and yellow within: flames of [x, y, angle, length, bend, radius]. */
export const fire = (
  tongues,
  z = 0,
  colours = [
    ['#e82a0c', '#ff5a18'],
    ['#ff7a10', '#ff9a1c'],
    ['#ffd23a', '#fff08a'],
  ],
) =>
  colours.flatMap(([colour, tip], i) =>
    tongues.map(([x, y, a, long, bend, r], k) => ({
      way: flame(x, y, a, long * [1, 0.8, 0.56][i], bend, r * [1, 0.68, 0.36][i], z + i * r * 0.45 + k * 0.2),
      colour,
      tip,
      glow: [0.5, 0.7, 0.95][i],
      gloss: 0.4,
      blend: i ? 4 : 1,
    })),
  );
/** Fire out of free ways: the same as `fire`. */
export const burning = (
  ways,
  z = 0,
  colours = [
    ['#e82a0c', '#ff4a14'],
    ['#ff7a10', '#ff8a14'],
    ['#ffd23a', '#ffe25a'],
  ],
) =>
  colours.flatMap(([colour, tip], i) =>
    ways.map((way, k) => {
      const beads = fine(way, 12).slice(0, [13, 11, 9][i]);
      return {
        way: beads.map(([x, y, dz, r], n) => [
          x,
          y,
          z + dz + r * [0, 0.42, 0.74][i] + i * 1.5 + k * 0.2,
          Math.max(0.5, r * [1, 0.66, 0.36][i] * (i ? 1 - (n / (beads.length - 1)) ** 3 : 1)),
        ]),
        colour,
        tip,
        glow: [0.5, 0.7, 0.95][i],
        gloss: 0.4,
        blend: i ? 4 : 1,
      };
    }),
  );
