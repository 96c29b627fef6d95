// What the big piranha has paid, with its small ones.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { greatFigure } from '#scenes/table/bosses/greatFigure';
import { piranha } from '../../../species';

export default prefab(GreatWin, () => ({ node: new Node(), above: () => greatFigure(piranha.type) }));
