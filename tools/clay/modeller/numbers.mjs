// Numbers that all parts of the modeller share.

/** The height where there is no clay. */
export const NONE = -1e6;
export const within = (low, value, high) => Math.min(high, Math.max(low, value));
/** Red, green and blue of '#rrggbb'. */
export const rgb = (colour) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
const hex = (part) => Math.round(part).toString(16).padStart(2, '0');
/** From one colour, written #rrggbb, to another. */
export function mix(a, b, t) {
  const to = rgb(b);
  const parts = rgb(a).map((from, i) => hex(from * (1 - t) + to[i] * t));
  return `#${parts.join('')}`;
}
