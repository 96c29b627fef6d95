// What the layers of a table have in common.
import { Node } from '../../../../../engine/node';
import { HEIGHT, WIDTH } from '../../../../../engine/stage';

/** Everything on it goes by the places of the table, whose corner is the lower left one of the sea. */
export function layer(name: string) {
  const node = new Node().at(-WIDTH / 2, -HEIGHT / 2, { name });
  node.setAnchor(0, 0);
  node.setSize(WIDTH, HEIGHT);
  return node;
}
