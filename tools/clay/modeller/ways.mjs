// Soft curves through a few beads.

/** Between b and c, on a soft curve that comes from a and goes on to d. */
export const curve = (a, b, c, d, t) =>
  b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));

/** The soft curve through all beads, one at least every `step` units and `more` of its radius: [x, y, z, radius, part of the way]. */
export function along(way, step = 1.6, more = 0) {
  if (way.length === 1) return [[...way[0], 0]];
  const last = way.length - 1;
  const beads = [];
  for (let i = 0; i < last; i++) {
    const [a, b, c, d] = [way[Math.max(0, i - 1)], way[i], way[i + 1], way[Math.min(last, i + 2)]];
    const steps = Math.max(
      5,
      Math.ceil(Math.hypot(c[0] - b[0], c[1] - b[1], c[2] - b[2]) / (step + more * Math.min(b[3], c[3]))),
    );
    for (let k = i ? 1 : 0; k <= steps; k++) {
      beads.push([...[0, 1, 2, 3].map((n) => curve(a[n], b[n], c[n], d[n], k / steps)), (i + k / steps) / last]);
    }
  }
  return beads;
}
