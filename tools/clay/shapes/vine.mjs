// A vine to hang on, and its leaves.
import { flame, tube } from './lumps.mjs';

const [STEM, LEAF, LIME] = ['#3aac40', '#2cb43c', '#d8ff5a'];

/** Where it grows, where it points, how long and how broad it is. */
export const leaf = (x, y, angle, long, r, z) => {
  const way = flame(x, y, angle, long, 0.25, r, z, 2);
  const rib = way.slice(0, 6).map(([a, b, c, w], i) => [a, b, c + w * 0.44, 2.4 - i * 0.3]);
  return [tube(way, LEAF, LIME, { flat: 0.5 }), tube(rib, '#f0ffa0')];
};

/** Through [x, y, z]. */
export const vine = (way, tip = STEM) =>
  tube(
    way.map((bead) => [...bead, 9]),
    STEM,
    tip,
  );
