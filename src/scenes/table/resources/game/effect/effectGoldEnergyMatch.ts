// All magic stones that are on their way to a seat: the energy room is played with them.
import { Node } from '../../../../../engine/node';
import { pictureAt } from '../../../../../engine/picture';
import { prefab } from '../../../../../engine/prefab';
import { Flyers } from '../../../../../ui/table';

export default prefab(Flyers, () => ({
  node: new Node(),
  turn: [pictureAt('common/propicon/icon_23')],
  size: 44,
}));
