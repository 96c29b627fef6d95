// A speech bubble, as large as its words.

import { Drawing } from '#engine/drawing';
import { Node } from '#engine/node';
import { pill, text } from '#ui';

/** The ground of a speech bubble. */
const GROUND = 'rgba(255,255,255,.95)';
/** The line around it. */
const LINE = '#9fdcff';

/** Its tip, which points at the one who speaks: up (1) or down (-1). */
const pointer = (way: number) =>
  new Drawing()
    .moveTo(-12, way * -3)
    .lineTo(0, way * 17)
    .lineTo(12, way * -3)
    .fill(GROUND)
    .stroke({ color: LINE, width: 2 });

/** Stands above the one who speaks (1) or below him (-1). A longer text reaches further away from him, and never covers him. */
export function speech(way: number, wrap = 220) {
  const label = text('', 18, { style: 'ink', wrap });
  const bubble = pill([250, 64], { fill: GROUND, line: LINE, radius: 22 });
  const node: Node = new Node().add(bubble, pointer(-way), label);
  node.setAnchor(0.5, way > 0 ? 0 : 1);
  label.on('sizechange', () => {
    const height = Math.max(44, label.height + 22);
    bubble.setSize(Math.max(70, label.width + 36), height);
    bubble.y = label.y = (way * height) / 2;
    node.setSize(bubble.width, height);
  });
  return { node, label };
}
