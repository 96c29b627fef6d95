/*
 * Builds one tile of the shop's list and hands its parts to the `GoodNode` component. The texts
 * and the button's caption start empty, and a press of the button goes to `buyListener` there.
 * `GOOD` is exported because ShopLayer sizes its list by it.
 */
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { button, group, icon, pill, redTag, rowGround, type Size, text } from '#ui';
import { GoodNode } from '../../../mall/GoodNode';
import { GIFT } from '../../../mall/ShopLayer';
import { DIAMOND_PILES, GOLD_PILES } from './piles';

export const GOOD: Size = [196, 250];

export default prefab(GoodNode, (it) => {
  const place = new Node().at(0, 40);
  const getCount = text('', 24, { style: 'ink', maxWidth: 170 }).at(0, -36);
  const presentCount = text('', 16, { style: 'white', maxWidth: 120 });
  const presentNode = group([140, 26], pill([140, 26], { fill: '#e5503a', line: '#ffe27a' }), presentCount).at(0, 108);
  const doubleNode = redTag('x2', 40).at(74, 78);
  const timeLabel = text('', 16, { style: 'ink' }).at(-70, 78);
  const buyBtn = button('green', '', () => it.buyListener(), [160, 50, 26]);
  // `pictures` holds functions, not nodes, so a heap is built when one is called. Index 3 is the
  // fourth heap: the wooden chest for gold, five gems for diamonds.
  return {
    node: group(GOOD, rowGround(GOOD), place, getCount, timeLabel, doubleNode, presentNode, buyBtn.node.at(0, -88)),
    place,
    pictures: { 0: GOLD_PILES[3]!, 1: DIAMOND_PILES[3]!, [GIFT]: () => icon('gift', 96) },
    getCount,
    presentNode,
    presentCount,
    doubleNode,
    timeLabel,
    buyBtn,
  };
});
