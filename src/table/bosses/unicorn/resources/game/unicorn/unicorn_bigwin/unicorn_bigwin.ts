// What the unicorn has brought. Nobody shoots through it by hand.
import { Blocker } from '../../../../../../../engine/button';
import { prefab } from '../../../../../../../engine/prefab';
import { group } from '../../../../../../../ui';
import { fishArt } from '../../../../../../resources/game/table/fishArt';
import { GreatWin } from '../../../../../GreatWin';

export default prefab(GreatWin, () => {
  const node = group([2000, 1200]);
  node.addComponent(new Blocker());
  return { node, figure: () => fishArt(65, 310)!.at(0, 90) };
});
