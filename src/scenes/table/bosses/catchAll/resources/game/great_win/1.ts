// The sum of the fish that swallows its like: it has had its fill, and laughs.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { livingIn } from '#ui';
import { GreatWin } from '../../../../GreatWin';
import { greatFigure } from '../../../../greatFigure';
import { species } from '../../../species';

function laughing() {
  const figure = greatFigure(species.type);
  livingIn(figure, (it) => it.triumph?.());
  return figure;
}

export default prefab(GreatWin, () => ({ node: new Node(), above: laughing }));
