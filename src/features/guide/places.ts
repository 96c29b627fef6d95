// Finds the place of a guide's bubble: beside the control that it explains, with room for a finger, and inside the window.
import { type Box, clamp, type Point, sharedArea } from '#engine/geometry';
import type { Node } from '#engine/node';
import { HEIGHT, stage, WIDTH } from '#engine/stage';

type Size = Pick<Box, 'width' | 'height'>;

/** The visible area of a node: its own size, or if it has none, that of everything in it. */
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

export const isIn = ({ x, y, width, height }: Box, point: Point) =>
  point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height;

/** Room for the finger between control and bubble. */
const FINGER = 62;
/** Room between the bubble and the edge of the window. */
const EDGE = 6;
/** How far the finger reaches into the control. */
const TOUCHES = 12;

/** The nearest place to a point at which a box of that size fits into the window. */
export function inWindow({ x, y }: Point, { width, height }: Size): Point {
  const [aside, up] = [(stage.visibleWidth - width) / 2 - EDGE, (stage.visibleHeight - height) / 2 - EDGE];
  return {
    x: clamp(x, WIDTH / 2 - aside, WIDTH / 2 + aside),
    y: clamp(y, HEIGHT / 2 - up, HEIGHT / 2 + up),
  };
}

/**
 * Where the bubble and the tip of the finger stand for a control: above a low one, below a high one. If the bubble would cover
 * something that shines, another side is chosen.
 */
export function besideIt({ x, y, width, height }: Box, bubble: Size, shining: readonly Box[] = []) {
  const middle = { x: x + width / 2, y: y + height / 2 };
  const isLow = middle.y < HEIGHT / 2;
  const touches = Math.min(TOUCHES, height * 0.3); // not more, or the finger covers the words
  const tip = { x: middle.x, y: isLow ? y + height - touches : y + touches };
  const up = (isLow ? 1 : -1) * (FINGER + bubble.height / 2);
  const aside = (middle.x < WIDTH / 2 ? 1 : -1) * (width / 2 + FINGER + bubble.width / 2);
  const places = [
    { x: tip.x, y: tip.y + up },
    { x: middle.x + aside, y: middle.y },
    { x: middle.x - aside, y: middle.y },
    { x: tip.x, y: tip.y - up },
  ].map((place) => inWindow(place, bubble));
  const isClear = (place: Point) => !shining.some((box) => covers(place, bubble, box));
  return { tip, turned: isLow ? 180 : 0, ...(places.find(isClear) ?? places[0]!) };
}

/** The place at which a bubble hides the least of those boxes; if several are equal, the first. */
export function clearest(places: readonly Point[], bubble: Size, boxes: readonly Box[]) {
  const hidden = places.map((place) => boxes.reduce((sum, box) => sum + hiddenBy(place, bubble, box), 0));
  return places[hidden.indexOf(Math.min(...hidden))]!;
}

const covers = (middle: Point, bubble: Size, box: Box) => hiddenBy(middle, bubble, box) > 0;

/** How much of a box a bubble covers that has its middle at that point. */
const hiddenBy = ({ x, y }: Point, { width, height }: Size, box: Box) =>
  sharedArea({ x: x - width / 2, y: y - height / 2, width, height }, box);
