// Builds a layer of the table.
import { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';

/** A layer whose coordinates are those of the sea, from its lower left corner. */
export function layer(name: string) {
  const node = new Node().at(-WIDTH / 2, -HEIGHT / 2, { name });
  node.setAnchor(0, 0);
  node.setSize(WIDTH, HEIGHT);
  return node;
}
