// The sum that the treasure furnace pays. A tap anywhere closes it.
import { Button } from '#engine/button';
import { prefab } from '#engine/prefab';
import { glowing, group, moving, text } from '#ui';
import { FurnaceBigWin } from '../../../../FurnaceBigWin';

export default prefab(FurnaceBigWin, (win) => {
  const node = group([2000, 1200]);
  node.addComponent(new Button(() => win.closeBigWinNode()));
  const prompt = moving(text('common_tapOn', 22, { style: 'white' }), { opacity: glowing().opacity });
  node.put(prompt.at(0, -290, { z: 1 }));
  return { node };
});
