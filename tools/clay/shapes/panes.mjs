// Flat things with soft corners: phones, doors, bags, letters.
import { GOLD, METAL, polished } from '../shapes.mjs';

export const RED = ['#e8202c', '#ff7a5a'];
export const BLUE = ['#1e86e0', '#7fd8ff'];
export const VIOLET = ['#7a34d8', '#d8a8ff'];
export const GREEN = ['#2fae3a', '#a6f06a'];
export const WOOD = ['#8a4a1c', '#d8904a'];
export const PAPER = ['#ffdf9a', '#fff3cf'];
/** Lit from above left: light where the outline begins, its full colour at the far end. */
export const lit = ([colour, light], more) => ({ colour: light, tip: colour, ...more });
/** Cast in gold. */
export const cast = (lumps) =>
  polished(
    lumps.map((l) => ({ colour: GOLD.main, tip: GOLD.light, ...l })),
    METAL,
  );
/** An outline through corners (from the upper left, clockwise), each `soft` units round. */
export const pane = (corners, soft) =>
  corners.flatMap((at, n) => {
    const towards = (end) => at.map((v, k) => v + ((end[k] - v) * soft) / Math.hypot(end[0] - at[0], end[1] - at[1]));
    const [from, to] = [towards(corners.at(n - 1)), towards(corners[(n + 1) % corners.length])];
    return Array.from({ length: 11 }, (_, i) => i / 10).map((t) =>
      [0, 1].map((k) => (1 - t) ** 2 * from[k] + 2 * t * (1 - t) * at[k] + t * t * to[k]),
    );
  });
export const box = (left, top, right, bottom, soft) =>
  pane(
    [
      [left, top],
      [right, top],
      [right, bottom],
      [left, bottom],
    ],
    soft,
  );
/** A plate with an outline, and its sides towards [right, down]. */
export const slab = (area, z, [dx, dy], face, side, more) => [
  ...[1, 0.8, 0.6, 0.4, 0.2].map((t) => ({
    area: area.map(([x, y]) => [x + dx * t, y + dy * t]),
    z: z - 10 * t,
    round: 3,
    sharp: true,
    colour: side,
  })),
  { area, z, round: 8, sharp: true, ...face, ...more },
];
