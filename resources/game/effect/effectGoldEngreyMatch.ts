// All magic stones that are on their way to a seat: the energy room is played with them.
import { Node } from '../../../src/engine/node';
import { pictureAt } from '../../../src/engine/picture';
import { prefab } from '../../../src/engine/prefab';
import { Flyers } from '../../../src/ui/table';

export default prefab(Flyers, () => ({
  node: new Node(),
  turn: [pictureAt('common/propicon/icon_23')],
  size: 44,
}));
