// Numbers that all parts of the modeller share.

/** The height where there is no clay. */
export const NONE = -1e6;
export const within = (low, value, high) => Math.min(high, Math.max(low, value));
/** Red, green and blue of '#rrggbb'. */
export const rgb = (colour) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
/** From one colour, written #rrggbb, to another. */
export const mix = (a, b, t) =>
  `#${[1, 3, 5]
    .map((i) =>
      Math.round(Number.parseInt(a.slice(i, i + 2), 16) * (1 - t) + Number.parseInt(b.slice(i, i + 2), 16) * t)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
