// All magic stones that fly to a seat; the energy room pays in them.
import { Node } from '#engine/node';
import { pictureAt } from '#engine/picture';
import { prefab } from '#engine/prefab';
import { Flyers } from '#ui/table';

export default prefab(Flyers, () => ({
  node: new Node(),
  turn: [pictureAt('common/propicon/icon_23')],
  size: 44,
}));
