/*
 * Builds the box in which the player picks an amount and confirms the exchange. The labels and the
 * picture start empty and are filled by the component's start and choose. The buttons are handed
 * back whole, not just their nodes, because choose switches their interactable.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { box, button, glow, glowing, group, moving, pill, row, rowGround, text } from '#ui';
import { IntegralShopConversion } from '../../../points/IntegralShopConversion';

const SIZE = [600, 380] as const;
const POINT = 'common/propicon/icon_15';

export default prefab(IntegralShopConversion, (it) => {
  const propIcon = new Sprite(undefined, [112, 112]);
  const propName = text('', 24, { style: 'white', maxWidth: 300 });
  const leftTime = text('', 18, { colour: '#ffe27a', maxWidth: 300 });
  const curNum = text('', 32, { style: 'gold', maxWidth: 100 });
  const curCostNum = text('', 28, { style: 'white' });
  const subBtn = button('blue', '-', () => it.subBtnClick(), [52, 50, 34]);
  const sumBtn = button('blue', '+', () => it.sumBtnClick(), [52, 50, 34]);
  const maxBtn = button('yellow', 'common_max', () => it.maxBtnClick(), [84, 50, 24]);
  // The click handler returns a promise that nobody waits for here, hence the void; the component
  // itself ignores touches while an order is under way.
  const sureBtn = button('green', 'pointShop_exchange', () => void it.sureBtnClick(), 'large');
  const node = box(
    'pointShop_exchange',
    [
      group([150, 150], rowGround([150, 150], 'ready'), moving(glow(70), glowing(2)), propIcon).at(-186, 28),
      propName.at(80, 92),
      leftTime.at(80, 62),
      subBtn.node.at(-60, 12),
      group([112, 50], pill([112, 50]), curNum).at(30, 12),
      sumBtn.node.at(120, 12),
      maxBtn.node.at(200, 12),
      row(8, [new Sprite(POINT, [38, 38]), curCostNum]).at(80, -44),
      sureBtn.node.at(0, -132),
    ],
    () => it.closeBtnClick(),
    SIZE,
  );
  return { node, subBtn, sumBtn, maxBtn, sureBtn, propName, leftTime, curNum, curCostNum, propIcon };
});
