// The panel of warheads: as wide as what there is.
import { Blocker } from '../../../../engine/button';
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { face, group, icon, pill, pressable, row, text } from '../../../../ui';
import { plateFace } from '../../../../ui/surfaces';
import { BulletItem } from '../../../panel/BulletItem';
import { coolDown } from './coolDown';

/**
 * The most kinds the panel can show; a ninth would have no button.
 */
const SLOTS = 8;
/** Of a button, and of its plate. */
const [SIZE, PLATE] = [70, 64];
const HEIGHT = 92;
const EDGE = 14;

export default prefab(BulletItem, (it) => {
  // All buttons are made at once and hidden, so later only their contents and visibility change.
  const bulletList = Array.from({ length: SLOTS }, (_, i) => {
    const itemIcon = icon('rocket', 54);
    const itemNum = text('', 15, { style: 'white', maxWidth: 42 });
    const secondSp = icon('gem', 15).place({ active: false });
    const secondNum = text('', 14, { style: 'white', maxWidth: 28 }).place({ active: false });
    const price = new Node().add(pill([50, 19]), itemNum, row(1, [secondSp, secondNum])).at(0, -28);
    const rest = coolDown(PLATE / 2 - 2);
    const node = group([SIZE, SIZE], face(plateFace(PLATE)), itemIcon, rest, price).place({ active: false });
    // A press reports the index, so bulletList must keep the order in which it was built.
    pressable(node, () => it.bulletListener(i));
    return { node, itemIcon, itemNum, secondSp, secondNum, coolDown: rest };
  });
  const slots = row(
    4,
    bulletList.map(({ node }) => node),
  );
  const ground = pill([SIZE, HEIGHT], { radius: 24 });
  ground.addComponent(new Blocker());
  // Three buttons of 70 with two gaps of 4 make a row of 218, and the ground becomes 218 + 28 =
  // 246. Its height stays the same.
  slots.on('sizechange', () => (ground.width = slots.width + EDGE * 2));
  return { node: new Node().add(ground, slots), bulletList };
});
