// A speech bubble, as large as its words.

import { Drawing } from '#engine/drawing';
import { DEGREE, type Point } from '#engine/geometry';
import { Node } from '#engine/node';
import { pill, text } from '#ui';

/** The ground of a speech bubble. */
const GROUND = 'rgba(255,255,255,.95)';
/** The line around it. */
const LINE = '#9fdcff';

/** Its tip, which points that way. */
const pointer = ({ x, y }: Point) =>
  new Drawing()
    .moveTo(-12, -3)
    .lineTo(0, 17)
    .lineTo(12, -3)
    .fill(GROUND)
    .stroke({ color: LINE, width: 2 })
    .place({ angle: Math.atan2(-x, y) / DEGREE });

/** Ways to the one who speaks. */
export const DOWN: Point = { x: 0, y: -1 };
export const UP: Point = { x: 0, y: 1 };

interface SpeechLook {
  /** Width of a line. */
  readonly wrap?: number;
  /** Width and height of the smallest bubble. */
  readonly least?: readonly [number, number];
}

/** `way` leads to the one who speaks. The tip stays where it is: a longer text reaches further away from him, and never covers him. */
export function speech(way: Point, { wrap = 220, least = [70, 44] }: SpeechLook = {}) {
  const label = text('', 18, { style: 'ink', wrap });
  const bubble = pill([250, 64], { fill: GROUND, line: LINE, radius: 22 });
  const node: Node = new Node().add(bubble, pointer(way), label);
  node.setAnchor((1 + way.x) / 2, (1 + way.y) / 2);
  label.on('sizechange', () => {
    const [width, height] = [Math.max(least[0], label.width + 36), Math.max(least[1], label.height + 22)];
    bubble.setSize(width, height);
    for (const part of [bubble, label]) part.at((-way.x * width) / 2, (-way.y * height) / 2);
    node.setSize(width, height);
  });
  return { node, label };
}
