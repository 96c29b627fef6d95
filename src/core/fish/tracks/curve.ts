// Turns a few points into a smooth track, with one place for each logic frame.
import { clamp, HEIGHT, WIDTH } from '#engine/geometry';

/** Where a fish is in one logic frame, and its direction in degrees, counter-clockwise from the right. */
export type TrackPoint = readonly [x: number, y: number, angle?: number];

/** A way through the sea. `at` gives the place in a logic frame, from 0 on; undefined outside the track. */
export interface Track {
  readonly length: number;
  at(frame: number): TrackPoint | undefined;
}

export const listed = (points: readonly TrackPoint[]): Track => ({
  length: points.length,
  at: (frame) => points[frame],
});

/** How far a place lies outside the sea; below 0 it is inside. A wide window shows so much more at both sides. */
export const outside = (x: number, y: number, aside = 0) => Math.max(-x - aside, x - WIDTH - aside, -y, y - HEIGHT);

export type Place = readonly [x: number, y: number];

/** Samples between two points, for measuring the length of the curve. */
const FINE = 24;

/** Distance from the edge at which a fish that hurries in or out has reached its usual speed. */
const GLIDES = 160;

/**
 * The places of a fish that swims along the points with `speed` units a frame. The curve goes through the first and the
 * last point, and near the others, without sharp turns. `pulse` is the part by which the speed goes up and down.
 * Outside the sea, the fish swims up to `haste` times as fast.
 */
export function curve(points: readonly Place[], speed: number, pulse = 0, haste = 1): TrackPoint[] {
  const [first, last] = [points[0]!, points.at(-1)!];
  const all = [beyond(first, points[1]!), ...points, beyond(last, points.at(-2)!)];
  const places: TrackPoint[] = [];
  let way = 0; // length from the last sample to the next place
  let gone = 0;
  let from = along(all, 0);
  for (let i = 1; i <= (points.length - 1) * FINE; i++) {
    const to = along(all, i / FINE);
    const step = Math.hypot(to[0] - from[0], to[1] - from[1]);
    while (way <= step) {
      const place = along(all, (i - 1 + way / step) / FINE);
      places.push(place);
      const hurry = clamp(1 + outside(place[0], place[1]) / GLIDES, 0, 1);
      way += speed * (1 + (haste - 1) * hurry) * (1 + pulse * Math.sin((gone + way) / 90));
    }
    way -= step;
    gone += step;
    from = to;
  }
  return places;
}

/** An extra point before the first one (or after the last), so that the curve begins exactly there. */
const beyond = ([x, y]: Place, [nextX, nextY]: Place): Place => [2 * x - nextX, 2 * y - nextY];

/** A point on a cubic B-spline, and the direction there. `after`: how many points have been passed. */
function along(all: readonly Place[], after: number): TrackPoint {
  const i = Math.min(Math.floor(after), all.length - 4);
  const t = after - i;
  const [[ax, ay], [bx, by], [cx, cy], [dx, dy]] = [all[i]!, all[i + 1]!, all[i + 2]!, all[i + 3]!];
  const a = (1 - t) ** 3;
  const b = 3 * t ** 3 - 6 * t * t + 4;
  const d = t ** 3;
  const c = 6 - a - b - d;
  const x = (ax * a + bx * b + cx * c + dx * d) / 6;
  const y = (ay * a + by * b + cy * c + dy * d) / 6;
  // how the four weights change along the curve
  const turnA = -((1 - t) ** 2);
  const turnB = 3 * t * t - 4 * t;
  const turnD = t * t;
  const turnC = -turnA - turnB - turnD;
  const right = ax * turnA + bx * turnB + cx * turnC + dx * turnD;
  const up = ay * turnA + by * turnB + cy * turnC + dy * turnD;
  return [x, y, (Math.atan2(up, right) * 180) / Math.PI];
}
