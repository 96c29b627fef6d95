// Fur: a smooth lump looks like rubber, locks along its outline make it soft.
import { flame } from './lumps.mjs';

/** Fur doesn't shine. */
export const DULL = { gloss: 0.25 };
/** A lock: where it grows, where it points, how long and how fat it is. */
export const tuft = (x, y, z, angle, long, r, colour, tip) => ({
  way: flame(x, y, angle, long, Math.cos(angle) < 0 ? -0.3 : 0.3, r, z, 6),
  colour,
  tip,
  blend: 2,
  ...DULL,
});
/** So many of them, which stand out round an oval from one angle to another. */
export const ruff = (x, y, z, wide, high, [from, to], count, long, r, colour, tip) =>
  Array.from({ length: count }, (_, i) => {
    const a = from + ((to - from) * i) / (count - 1);
    const [px, py] = [x + Math.cos(a) * wide, y + Math.sin(a) * high];
    return tuft(px, py, z - (i % 2) * 4, a + 0.25 * Math.cos(a), long * (i % 2 ? 0.82 : 1), r, colour, tip);
  });
