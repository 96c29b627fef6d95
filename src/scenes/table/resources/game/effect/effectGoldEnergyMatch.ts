// All magic stones that fly to a seat; the energy room pays in them.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { pictureOf } from '#ui';
import { Flyers } from '#ui/table';

export default prefab(Flyers, () => ({
  node: new Node(),
  turn: [pictureOf('stoneViolet')],
  size: 44,
}));
