// What all cannons share. They look up; a unit is a third of one of the game's.
import { ball, GOLD, oval, ring, tube } from '../shapes.mjs';

/** The place that a cannon turns around. */
export const X = 180;
export const Y = 322;
/** The y of its mouth. */
export const TOP = 22;
export const size = [360, 420];
/** Its shot has a frame of its own, and its nose at the top. */
export const frames = { shot: [120, 180] };
export const gold = { colour: GOLD.main, tip: GOLD.light, gloss: 1.4, metal: 1 };
export const silver = { colour: '#c8d4ee', tip: '#f4f8ff', gloss: 1.8 };

/** Turned on a lathe along the barrel: [[y, radius], …] from the breech to the mouth. */
export const lathe = (profile, more, x = X, z = 0) => {
  const [from, to] = [profile[0][0], profile.at(-1)[0]];
  return {
    spun: { from: [x, from, z], to: [x, to, z], wide: profile.map(([y, r]) => [(y - from) / (to - from), r]) },
    ...more,
  };
};
/** A hoop around the barrel. */
export const band = (y, r, high, more = gold, x = X) =>
  lathe(
    [
      [y + high / 2, r * 0.92],
      [y + high * 0.3, r],
      [y - high * 0.3, r],
      [y - high / 2, r * 0.92],
    ],
    more,
    x,
  );
/** The mouth: a rim around the dark, in which something glows. */
export const mouth = (y, r, thick, rim, light, { tall = 0.34, dark = '#1c0820', high = 1.02, x = X } = {}) => [
  { area: oval(x, y, r, r * tall), z: r * high, round: 5, flat: 0.2, colour: dark, gloss: 0 },
  {
    area: oval(x, y + r * tall * 0.3, r * 0.74, r * tall * 0.6),
    paint: true,
    soft: 9,
    colour: light,
    glow: 1,
    gloss: 0,
  },
  { way: ring(x, y, r * high + 3, r, thick, tall), ...rim },
];
/** A round thing seen from above. */
export const disc = (r, z, colour, more) => ({ area: oval(X, Y, r, r), z, round: 12, flat: 0.7, colour, ...more });
/** So many things around the middle of the base: each gets its place and its angle. */
export const around = (count, far, make, turn = 0) =>
  Array.from({ length: count }, (_, i) => {
    const a = turn + (i / count) * Math.PI * 2;
    return make(X + Math.cos(a) * far, Y + Math.sin(a) * far, a, i);
  }).flat();
export const gem = (x, y, z, r, colour, light = '#ffffff') => [
  ball(x, y, z, r, colour, { gloss: 2, glow: 0.3 }),
  ball(x + r * 0.2, y + r * 0.3, 0, r * 0.45, light, { paint: true, soft: r * 0.4, glow: 0.7, gloss: 2 }),
];
export { ball, GOLD, oval, ring, tube };
