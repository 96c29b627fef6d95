// The sum that the treasure furnace pays. A tap anywhere closes it.
import { Button } from '#engine/button';
import { prefab } from '#engine/prefab';
import { gladFigure } from '#scenes/table/bosses/greatFigure';
import { group } from '#ui';
import { FurnaceBigWin } from '../../../../FurnaceBigWin';
import { species } from '../../../../species';

/** Its size, and how much lower it stands: its lid, its flames and its smoke rise, and stay in the picture. */
const ROOM_FOR_SMOKE = { scale: 0.88, lower: 18 };

function figureWithSmoke() {
  const figure = gladFigure(species.type);
  return figure.at(0, figure.y - ROOM_FOR_SMOKE.lower, { scale: ROOM_FOR_SMOKE.scale });
}

export default prefab(FurnaceBigWin, (win) => {
  const node = group([2000, 1200]);
  node.addComponent(new Button(() => win.closeBigWinNode()));
  return { node, above: figureWithSmoke };
});
