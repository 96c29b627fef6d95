// Helpers for distances, directions, curves, the edges of the field, numbers and texts. A heading is an angle in
// radians, clockwise from the right: 0 is right, a quarter turn is down.
// Spare: nothing in the game uses it at present.
import type { Component } from '#engine/component';
import { type Box, DEGREE, type Point } from '#engine/geometry';
import { platform } from '#engine/platform';

const { abs, atan2, cos, floor, hypot, PI, sin } = Math;
const TURN = PI * 2;

/** A direction this close to an axis counts as parallel to it. */
const STRAIGHT = 0.0001;
const straighten = (value: number) => (abs(value) < STRAIGHT ? 0 : value);

/** Where something meets the edge, and its heading after bouncing off. */
export interface Bounce extends Point {
  heading: number;
}

/** The way from a point inside a box to its edge. An invalid heading leads to 0, 0. */
export function bounce(from: Point, heading: number, { x, y, width, height }: Box): Bounce {
  if (!(heading > -STRAIGHT && heading < TURN)) return { x: 0, y: 0, heading };
  const dx = straighten(cos(heading));
  const dy = straighten(-sin(heading));
  const toSide = dx ? ((dx > 0 ? x + width : x) - from.x) / dx : Number.POSITIVE_INFINITY;
  const toLevel = dy ? ((dy > 0 ? y + height : y) - from.y) / dy : Number.POSITIVE_INFINITY;
  const way = Math.min(toSide, toLevel);
  const turned = toSide <= toLevel ? PI - heading : TURN - heading;
  return { x: from.x + dx * way, y: from.y + dy * way, heading: (turned + TURN) % TURN };
}

/** The field for which tracks of fish are laid out. */
const TRACK_FIELD = { width: 1334, height: 750 };
/** The field in which bullets fly. */
const BULLET_FIELD: Box = { x: 80, y: 80, width: 976, height: 480 };

// ── distances and angles ──

export function getCLength(a: Point, b: Point) {
  const dx = abs(b.x - a.x);
  const dy = abs(b.y - a.y);
  if (dx < 0.00001) return dy;
  return dy < 0.00001 ? dx : hypot(dx, dy);
}

export const radianToAngle = (radians: number) => radians / DEGREE;

/** Takes off one whole turn if the angle is larger than that. */
export const angleToRadian = (degrees: number) => (degrees > 360 ? degrees - 360 : degrees) * DEGREE;

/** How steep the line from a to b is: 0 is horizontal, a quarter turn vertical. */
export const getSteepness = (a: Point, b: Point) => atan2(abs(b.y - a.y), abs(b.x - a.x));

/** Direction from a to b, counter-clockwise from the right, above -π and up to π. */
export const getDirection = (a: Point, b: Point) => atan2(b.y - a.y, b.x - a.x);

/** Heading from a to b. */
export const getHeading = (a: Point, b: Point) => (TURN - getDirection(a, b)) % TURN;

/** Heading from one point to another; down if both are the same. */
export function getCannonRadian(from: Point, to: Point, inDegrees = false) {
  const way = { x: straighten(to.x - from.x), y: straighten(to.y - from.y) };
  const heading = way.x || way.y ? getHeading({ x: 0, y: 0 }, way) : PI / 2;
  return inDegrees ? radianToAngle(heading) : heading;
}

/** Direction from b to a in degrees, clockwise from the right, from -180 up to, but not including, 180. */
export const angleCalc = (a: Point, b: Point) => 0 - radianToAngle(getDirection(b, a));

// ── points ──

export const pointMultiplyForNumber = ({ x, y }: Point, k: number): Point => ({ x: x * k, y: y * k });
export const pointAdditionForPoint = (a: Point, b: Point): Point => ({ x: a.x + b.x, y: a.y + b.y });
export const pointSubtractionForPoint = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });

/** The mirror image of a point: upper and lower half of the field change places. */
export const flipY = ({ x, y }: Point): Point => ({ x, y: TRACK_FIELD.height - y });

export const isValidPosition = ({ x, y }: Point) =>
  x >= 0 && x <= TRACK_FIELD.width && y >= 0 && y <= TRACK_FIELD.height;

// ── curves ──

const SAMPLES = 10000;

/** The point at `t` (0 to 1) of a Bezier curve. The points between the ends attract the curve. */
export function getBezierPos(points: readonly Point[], t: number): Point {
  if (points.length < 2) return points[0] ?? { x: 0, y: 0 };
  const between = points.slice(1).map((to, i) => {
    const from = points[i]!;
    return { x: from.x * (1 - t) + to.x * t, y: from.y * (1 - t) + to.y * t };
  });
  return getBezierPos(between, t);
}

/** One coordinate of a Bezier curve with one control point, b. */
export const bezierat2 = (a: number, b: number, c: number, t: number) =>
  (1 - t) ** 2 * a + 2 * t * (1 - t) * b + t * t * c;

/** One coordinate of a Bezier curve with two control points, b and c. */
export const bezierat3 = (a: number, b: number, c: number, d: number, t: number) =>
  (1 - t) ** 3 * a + 3 * t * (1 - t) ** 2 * b + 3 * t * t * (1 - t) * c + t ** 3 * d;

export const get2BezierLength = (a: Point, b: Point, c: Point) =>
  curveLength((t) => ({ x: bezierat2(a.x, b.x, c.x, t), y: bezierat2(a.y, b.y, c.y, t) }));

export const get3BezierLength = (a: Point, b: Point, c: Point, d: Point) =>
  curveLength((t) => ({ x: bezierat3(a.x, b.x, c.x, d.x, t), y: bezierat3(a.y, b.y, c.y, d.y, t) }));

const curveLength = (at: (t: number) => Point) =>
  getPointsLength(Array.from({ length: SAMPLES + 1 }, (_, i) => at(i / SAMPLES)));

/** Length of the line through all points. */
export const getPointsLength = (points: readonly Point[]) =>
  points.reduce((sum, point, i) => sum + getCLength(points[i - 1] ?? point, point), 0);

/** Length of a track with two ends and up to two control points between them. */
export function getFishPathLength(points: readonly Point[]) {
  const [a, b, c, d] = points as [Point, Point, Point, Point];
  if (points.length === 2) return getCLength(a, b);
  if (points.length === 3) return get2BezierLength(a, b, c);
  return points.length === 4 ? get3BezierLength(a, b, c, d) : 0;
}

// ── edges ──

/** Where a heading meets the edge of the tracks' field, which `margin` makes larger at its right and upper edge. */
export const getTargetPoint = (from: Point, heading: number, margin: number): Point =>
  bounce(from, heading, { x: 0, y: 0, width: TRACK_FIELD.width + margin, height: TRACK_FIELD.height + margin });

export const getBulletTargetPoint = (from: Point, heading: number) => bounce(from, heading, BULLET_FIELD);

/** Where a heading meets the edge of the tracks' field, which `margin` makes smaller on all sides. */
export const getCannonSkillTargetPoint = (from: Point, margin: number, heading: number) =>
  bounce(from, heading, {
    x: margin,
    y: margin,
    width: TRACK_FIELD.width - margin * 2,
    height: TRACK_FIELD.height - margin * 2,
  });

// ── numbers ──

export const getUnix = () => platform.now();

let bulletId = 0;

/** A new id, never the same twice. */
export function getNewBulletId() {
  bulletId = (bulletId || platform.now()) + 1;
  return bulletId;
}

/** A random number from a up to, but not including, b + 1. */
export const randomA2B = (a: number, b: number) => a + platform.random() * (b + 1 - a);

/** A random whole number from a to b. */
export const randomInteger = (a: number, b: number) => floor(randomA2B(a, b));

/** Whether the text has nothing but digits. */
export const checkNumber = (text: string) => /^[0-9]*$/.test(text);

/** Separates groups of four digits by commas. */
export const addComma = (text: string) => text.replace(/\B(?=(.{4})+$)/g, ',');

/** Counts down to 0, by one every `seconds` seconds, and calls `callback` with each number. */
export function cutDownTime(component: Component, start: number, seconds: number, callback: (left: number) => void) {
  const begun = platform.now();
  let shown = start;
  const tick = () => {
    const left = Math.max(0, start - floor((platform.now() - begun) / (seconds * 1000)));
    if (left < shown) callback((shown = left));
    if (left <= 0) component.unschedule(tick);
  };
  component.schedule(tick, 0.1);
}
