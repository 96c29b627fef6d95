// The sum of the treasure bowl, which roars with joy above it.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { gladFigure } from '../../../../greatFigure';
import { species } from '../../../species';

export default prefab(GreatWin, () => ({ node: new Node(), above: () => gladFigure(species.type) }));
