// What the unicorn has brought. Nobody shoots through it by hand.
import { Blocker } from '../../../../src/engine/button';
import { prefab } from '../../../../src/engine/prefab';
import { GreatWin } from '../../../../src/table/bosses/GreatWin';
import { group } from '../../../../src/ui';
import { fishArt } from '../../jdc/fishArt';

export default prefab(GreatWin, () => {
  const node = group([2000, 1200]);
  node.addComponent(new Blocker());
  return { node, figure: () => fishArt(65, 1, 310)!.at(0, 90) };
});
