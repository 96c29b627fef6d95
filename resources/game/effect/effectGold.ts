// All coins that are on their way to a seat.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { coinTurn, Flyers } from '../../../src/ui/table';

export default prefab(Flyers, () => ({ node: new Node(), turn: coinTurn(), size: 46 }));
