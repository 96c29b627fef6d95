// The sum that the unicorn pays. While it is shown, taps don't fire.

import { Blocker } from '#engine/button';
import { prefab } from '#engine/prefab';
import { GreatWin } from '#scenes/table/bosses/GreatWin';
import { gladFigure } from '#scenes/table/bosses/greatFigure';
import { group } from '#ui';
import { species } from '../../../../species';

/** Its size: it rears, and its horn stays in the picture. */
const ROOM_FOR_HORN = 0.9;

export default prefab(GreatWin, () => {
  const node = group([2000, 1200]);
  node.addComponent(new Blocker());
  return { node, above: () => gladFigure(species.type).place({ scale: ROOM_FOR_HORN }) };
});
