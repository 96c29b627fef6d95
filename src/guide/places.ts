// Where a step of the guide stands: beside the control that it speaks of, wholly inside the window, with a finger between.
import { type Box, clamp } from '../engine/geometry';
import type { Node } from '../engine/node';
import { HEIGHT, stage, WIDTH } from '../engine/stage';

/** What can be seen of something: its own size, or all that stands in it. */
export function spanOf(node: Node): Box {
  if (node.width && node.height) return node.worldBox;
  const boxes = node.children.filter(({ live }) => live).map(spanOf);
  const seen = boxes.filter(({ width }) => width);
  if (!seen.length) return { ...node.toWorld(0, 0), width: 0, height: 0 };
  const [x, y] = [Math.min(...seen.map((box) => box.x)), Math.min(...seen.map((box) => box.y))];
  const right = Math.max(...seen.map((box) => box.x + box.width));
  const top = Math.max(...seen.map((box) => box.y + box.height));
  return { x, y, width: right - x, height: top - y };
}

export const isIn = ({ x, y, width, height }: Box, point: { x: number; y: number }) =>
  point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height;

/** Room for the finger between control and bubble, and between the bubble and the edge of the window. */
const FINGER = 62;
const EDGE = 12;

/** Above what stands low, below what stands high; the finger points there, and is upside down above it. */
export function besideIt({ x, y, width, height }: Box, bubble: { width: number; height: number }) {
  const middle = { x: x + width / 2, y: y + height / 2 };
  const isLow = middle.y < HEIGHT / 2;
  const tip = { x: middle.x, y: isLow ? y + height * 0.7 : y + height * 0.3 };
  const away = FINGER + bubble.height / 2;
  const free = (stage.visibleWidth - bubble.width) / 2 - EDGE;
  return {
    tip,
    turned: isLow ? 180 : 0,
    x: clamp(middle.x, WIDTH / 2 - free, WIDTH / 2 + free),
    y: isLow ? tip.y + away : tip.y - away,
  };
}
