// Lightning and clouds, for those who bring the storm.
import { ball } from './lumps.mjs';

/** A bolt of lightning with edges, from corner to corner. `end`: how much of the last piece's width is left at its end. */
export const bolt = (points, r, z, end = 0.92) => {
  const way = [];
  const last = points.length - 1;
  for (const [i, [x, y]] of points.entries()) {
    const w = r * (1 - 0.6 * (i / last));
    const next = points[i + 1];
    const thins = 1 - (i === last - 1 ? end : 0.92);
    if (next)
      for (const t of [0, 0.5, 0.94]) way.push([x + (next[0] - x) * t, y + (next[1] - y) * t, z, w * (1 - thins * t)]);
    else way.push([x, y, z, 0.5]);
  }
  return [
    { way, colour: '#ff8a00', glow: 0.3 },
    {
      way: way.map(([x, y, z, w]) => [x, y, z + w * 0.8, w * 0.76]),
      colour: '#ffe01c',
      tip: '#fff68a',
      facets: 2,
      glow: 0.5,
      gloss: 1.6,
    },
  ];
};
/** A part of a cloud. */
export const puff = (x, y, z, r, colour) => ball(x, y, z, r, colour, { blend: 9, gloss: 0.5 });
