// The sum that the treasure furnace pays. A tap anywhere closes it.
import { Button } from '#engine/button';
import { prefab } from '#engine/prefab';
import { greatFigure } from '#scenes/table/bosses/greatFigure';
import { glowing, group, moving, text } from '#ui';
import { FurnaceBigWin } from '../../../../FurnaceBigWin';
import { species } from '../../../../species';

/** Its size, and how much lower it stands: its lid, its flames and its smoke rise, and stay in the picture. */
const ROOM_FOR_SMOKE = { scale: 0.88, lower: 18 };

function figureWithSmoke() {
  const figure = greatFigure(species.type);
  return figure.at(0, figure.y - ROOM_FOR_SMOKE.lower, { scale: ROOM_FOR_SMOKE.scale });
}

export default prefab(FurnaceBigWin, (win) => {
  const node = group([2000, 1200]);
  node.addComponent(new Button(() => win.closeBigWinNode()));
  const prompt = moving(text('common_tapOn', 22, { style: 'white' }), { opacity: glowing().opacity });
  node.put(prompt.at(0, -290, { z: 1 }));
  return { node, above: figureWithSmoke };
});
