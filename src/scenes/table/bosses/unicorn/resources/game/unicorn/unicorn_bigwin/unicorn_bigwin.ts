// The sum that the unicorn pays. While it is shown, taps don't fire.

import { Blocker } from '#engine/button';
import { prefab } from '#engine/prefab';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { greatFigure } from '#scenes/table/bosses/greatFigure';
import { group } from '#ui';
import { species } from '../../../../species';

export default prefab(GreatWin, () => {
  const node = group([2000, 1200]);
  node.addComponent(new Blocker());
  return { node, above: () => greatFigure(species.type) };
});
