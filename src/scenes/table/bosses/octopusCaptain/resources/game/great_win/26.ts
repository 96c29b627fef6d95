// The sum of the octopus captain, who laughs above it.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { gladFigure } from '../../../../greatFigure';
import { species } from '../../../species';

/** His size: he throws up his hat, which stays in the picture. */
const ROOM_FOR_HAT = 0.88;

export default prefab(GreatWin, () => ({
  node: new Node(),
  above: () => gladFigure(species.type).place({ scale: ROOM_FOR_HAT }),
}));
