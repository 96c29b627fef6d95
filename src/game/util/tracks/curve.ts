// From a few points to a way through the water: a soft curve, cut into one place for each logic frame.

/** Where a fish is in one logic frame, and where it looks: degrees, counter-clockwise from the right. */
export type TrackPoint = readonly [x: number, y: number, angle?: number];

/** A point for each logic frame, the first for frame 0; none before the beginning and after the end. */
export interface Track {
  readonly length: number;
  at(frame: number): TrackPoint | undefined;
}

export const listed = (points: readonly TrackPoint[]): Track => ({
  length: points.length,
  at: (frame) => points[frame],
});

export type Place = readonly [x: number, y: number];

/** Samples between two points that the curve is drawn to. */
const FINE = 24;

/**
 * The places of a fish that swims so many units a frame along the points. It starts at the first and ends at the last, is
 * drawn to those between, and never turns sharply.
 */
export function curve(points: readonly Place[], speed: number, pulse = 0): TrackPoint[] {
  const fine = softened(points);
  const places: Place[] = [];
  let way = 0; // to the next place, from the sample before it
  let gone = 0;
  for (let i = 1; i < fine.length; i++) {
    const [fromX, fromY] = fine[i - 1]!;
    const [x, y] = fine[i]!;
    const step = Math.hypot(x - fromX, y - fromY);
    for (; way <= step; way += speed * (1 + pulse * Math.sin((gone + way) / 90))) {
      places.push([fromX + ((x - fromX) * way) / step, fromY + ((y - fromY) * way) / step]);
    }
    way -= step;
    gone += step;
  }
  return places.map(([x, y], i) => {
    const [fromX, fromY] = places[Math.max(0, i - 1)]!;
    const [toX, toY] = places[Math.min(places.length - 1, i + 1)]!;
    return [x, y, (Math.atan2(toY - fromY, toX - fromX) * 180) / Math.PI];
  });
}

/** A cubic B-spline: direction and bend change without a jerk. */
function softened(points: readonly Place[]): Place[] {
  const [first, last] = [points[0]!, points.at(-1)!];
  const all = [beyond(first, points[1]!), ...points, beyond(last, points.at(-2)!)];
  const fine: Place[] = [];
  for (let i = 0; i < all.length - 3; i++) {
    for (let k = i ? 1 : 0; k <= FINE; k++) fine.push(between(all, i, k / FINE));
  }
  return fine;
}

/** The neighbour that makes a curve begin exactly at its first point. */
const beyond = ([x, y]: Place, [nextX, nextY]: Place): Place => [2 * x - nextX, 2 * y - nextY];

function between(all: readonly Place[], i: number, t: number): Place {
  const [a, b, c, d] = [all[i]!, all[i + 1]!, all[i + 2]!, all[i + 3]!];
  const late = t ** 3;
  const early = (1 - t) ** 3;
  const before = 3 * late - 6 * t * t + 4;
  const after = 6 - early - before - late;
  return [
    (a[0] * early + b[0] * before + c[0] * after + d[0] * late) / 6,
    (a[1] * early + b[1] * before + c[1] * after + d[1] * late) / 6,
  ];
}
