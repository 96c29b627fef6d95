// All magic stones that fly to a seat; the energy room pays in them. They are violet like much that swims there, so each is set in a
// golden coin, and is known for a prize.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Flyers, stoneTurn } from '#ui/table';

export default prefab(Flyers, () => ({ node: new Node(), turn: stoneTurn(), size: 46 }));
