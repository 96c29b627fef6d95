// Chance, curves, shaking, and the shape of the window.
import type { EditBox } from '../engine/editbox';
import type { Point } from '../engine/geometry';
import { call, moveBy, repeat, sequence } from '../engine/motion';
import type { Node } from '../engine/node';
import { platform } from '../engine/platform';
import { HEIGHT, stage, WIDTH } from '../engine/stage';

/** A whole number, both ends included. */
export const random = (lowest: number, highest: number) =>
  lowest + Math.floor(platform.random() * (Math.max(0, highest - lowest) + 1));

/** Brings a list into another order, and hands it back. */
export function randomArray<T>(list: T[]) {
  for (let last = list.length - 1; last > 0; last--) {
    const other = random(0, last);
    [list[last], list[other]] = [list[other]!, list[last]!];
  }
  return list;
}

/** The point at `t`, from 0 to 1, of a curve that bends towards all points between its ends. */
export function getBezierPos(points: readonly Point[], t: number): Point {
  if (points.length < 2) return points[0] ?? { x: 0, y: 0 };
  const between = points.slice(1).map((to, i) => {
    const from = points[i]!;
    return { x: from.x * (1 - t) + to.x * t, y: from.y * (1 - t) + to.y * t };
  });
  return getBezierPos(between, t);
}

const SHAKING = 999;
/** Seconds from one end of a jolt to the other. */
const JOLT = 0.016;

/** Shakes a node around its place, unless it is shaking already. */
export function createShake(node: Node, times = 6, distance = 100, done?: () => void) {
  if (node.moves(SHAKING)) return;
  const jolt = sequence(
    moveBy(JOLT, -distance, distance),
    moveBy(JOLT, distance * 2, -distance * 2),
    moveBy(JOLT, -distance, distance),
  );
  node.run(
    sequence(
      repeat(times, jolt),
      call(() => done?.()),
    ),
    SHAKING,
  );
}

/** How much wider than the field the window is; 1 when it is not. */
export const getScaleX = () => Math.max(1, stage.frameWidth / stage.frameHeight / (WIDTH / HEIGHT));

/** Whether a point of the field lies beyond what the window shows at its sides, or above or below the field. */
export const isPointOutScreen = ({ x, y }: Point) =>
  x < -stage.sideMargin || x > WIDTH + stage.sideMargin || y < 0 || y > HEIGHT;

/** Lets a field take nothing but a number of so many digits. */
export const limitEditLength = (box: EditBox, maxLength: number) =>
  box.limit({ maxLength, allowed: /[\d.]/, keyboard: 'decimal' });
