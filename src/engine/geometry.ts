// Points, boxes and the matrices between a node's space and the world. y runs up; angles are in degrees,
// counter-clockwise.

/** The field that every screen is laid out for; at the table it is the sea, for client and server. */
export const WIDTH = 1136;
export const HEIGHT = 640;

export interface Point {
  x: number;
  y: number;
}

/** Left and bottom edge, width and height. */
export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** The area that two boxes have in common. */
export function sharedArea(one: Box, other: Box) {
  const wide = Math.min(one.x + one.width, other.x + other.width) - Math.max(one.x, other.x);
  const high = Math.min(one.y + one.height, other.y + other.height) - Math.max(one.y, other.y);
  return Math.max(0, wide) * Math.max(0, high);
}

export const DEGREE = Math.PI / 180;
/** Radians from one thing to the next, so that they spread evenly around a point, however many there are. */
export const GOLDEN_ANGLE = 2.4;

/** x' = a x + c y + e, y' = b x + d y + f. */
export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  e: number;
  f: number;
}

/** First `inner`, then `outer`. */
export const combine = (outer: Matrix, inner: Matrix): Matrix => ({
  a: outer.a * inner.a + outer.c * inner.b,
  b: outer.b * inner.a + outer.d * inner.b,
  c: outer.a * inner.c + outer.c * inner.d,
  d: outer.b * inner.c + outer.d * inner.d,
  e: outer.a * inner.e + outer.c * inner.f + outer.e,
  f: outer.b * inner.e + outer.d * inner.f + outer.f,
});

export const apply = (m: Matrix, x: number, y: number): Point => ({
  x: m.a * x + m.c * y + m.e,
  y: m.b * x + m.d * y + m.f,
});

/** Where a point came from. A space that is pressed flat has no way back: its points all count as far away. */
export function applyInverse(m: Matrix, x: number, y: number): Point {
  const area = m.a * m.d - m.b * m.c;
  if (Math.abs(area) < 1e-12) return { x: Number.POSITIVE_INFINITY, y: Number.POSITIVE_INFINITY };
  const dx = x - m.e;
  const dy = y - m.f;
  return { x: (m.d * dx - m.c * dy) / area, y: (m.a * dy - m.b * dx) / area };
}

export const distance = (a: Point, b: Point) => Math.hypot(b.x - a.x, b.y - a.y);

/** The turn in degrees that leads from one angle to another the short way. */
export function getAngleChange(from: number, to: number) {
  const turn = wholeTurn(to) - wholeTurn(from);
  if (turn > 180) return turn - 360;
  return turn < -180 ? turn + 360 : turn;
}

export const wholeTurn = (degrees: number) => ((degrees % 360) + 360) % 360;

export const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

export const lerp = (from: number, to: number, part: number) => from + (to - from) * part;
