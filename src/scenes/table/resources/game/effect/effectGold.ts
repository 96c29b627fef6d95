// All coins that fly to a seat.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { coinTurn, Flyers } from '#ui/table';

export default prefab(Flyers, () => ({ node: new Node(), turn: coinTurn(), size: 46 }));
