// The sum of the fish that swallows its like: it has had its fill, and laughs.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { GreatWin } from '../../../../GreatWin';
import { gladFigure } from '../../../../greatFigure';
import { species } from '../../../species';

export default prefab(GreatWin, () => ({ node: new Node(), above: () => gladFigure(species.type) }));
