/*
 * Builds one cell of the points shop, with the picture on the left, the words beside it and the
 * price button below. Everything that depends on the goods starts empty and is set by the
 * component's show.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { button, glow, glowing, group, moving, pulse, redTag, row, rowGround, text } from '#ui';
import { IntegralShopPrefab } from '../../../points/IntegralShopPrefab';

const SIZE = [258, 186] as const;
const POINT = 'common/propicon/icon_15';

export default prefab(IntegralShopPrefab, (it) => {
  // Lies on the plain ground of the same size, which appears when show switches this one off.
  const iconbg_golden = rowGround(SIZE, 'ready');
  const goodSprite = new Sprite(undefined, [88, 88]);
  const label_name = text('', 20, { style: 'ink', wrap: 146 });
  const label_leftTime = text('', 18, { style: 'ink', colour: '#b8460c', maxWidth: 140 });
  const label_totalTimes = text('', 18, { style: 'ink', maxWidth: 140 });
  const label_cost = text('', 26, { style: 'white' });
  const btn_gold = button('yellow', '', () => it.listener(), [226, 50]);
  // The button has no words of its own; its face carries the icon and the price instead.
  btn_gold.face.put(row(6, [new Sprite(POINT, [34, 34]), label_cost]).at(0, 1));
  // Placed at (-95, 85), in the upper left corner of the cell.
  const targetNode = moving(redTag('pointShop_target', 26), pulse(1.07, 1.1));
  const node = group(
    SIZE,
    rowGround(SIZE),
    iconbg_golden,
    moving(glow(60, '255,255,255', 0.9), glowing(2.2)).at(-74, 26),
    goodSprite.at(-74, 28),
    label_name.at(46, 56),
    label_leftTime.at(46, 16),
    label_totalTimes.at(46, -8),
    btn_gold.node.at(0, -56),
    targetNode.at(-SIZE[0] / 2 + 34, SIZE[1] / 2 - 8),
  );
  return {
    node,
    iconbg_golden,
    goodSprite,
    label_name,
    label_leftTime,
    label_totalTimes,
    label_cost,
    btn_gold,
    targetNode,
  };
});
