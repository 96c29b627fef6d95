// The panel of warheads. It is as wide as the warheads that the player has.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { BulletItem } from '#scenes/table/panel/BulletItem';
import { coolDown, PICTURE, price, tile } from '#scenes/table/panel/tiles';
import { icon, pill, pressable, row } from '#ui';

/** The most warheads that the panel can show. */
const SLOTS = 8;
/** Height of the panel. */
const HEIGHT = 88;
/** Its rim left and right of the warheads. */
const EDGE = 9;

export default prefab(BulletItem, (it) => {
  const bulletList = Array.from({ length: SLOTS }, (_, i) => {
    const itemIcon = icon('warheadGold', PICTURE);
    const { node } = tile(itemIcon, '', 'orange');
    const { node: cost, ...numbers } = price();
    const rest = coolDown();
    pressable(node.add(cost, rest).place({ active: false }), () => it.bulletListener(i));
    return { node, itemIcon, ...numbers, coolDown: rest };
  });
  const slots = row(
    0,
    bulletList.map(({ node }) => node),
  );
  const ground = pill([HEIGHT, HEIGHT], {
    fill: 'rgba(8,52,104,.8)',
    line: 'rgba(140,215,255,.5)',
    radius: 24,
  }).blocks();
  slots.on('sizechange', () => (ground.width = slots.width + EDGE * 2));
  return { node: new Node().add(ground, slots), bulletList };
});
