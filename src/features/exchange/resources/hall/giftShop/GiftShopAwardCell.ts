/*
 * Builds a small card for goods of the gift shop, and exports the price button and the sale mark
 * that the large card uses as well.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { button, glow, group, onField, row, rowGround, type Size, text } from '#ui';
import { GiftShopAwardCell } from '../../../giftShop/GiftShopAwardCell';

const SIZE: Size = [190, 194];

/** The button with the price, and the words that take its place if the goods can't be had. */
export function buyButton(pay: () => void, width: number) {
  const costIcon = new Sprite(undefined, [32, 32]);
  // Leaves 76 for the icon, the gap and the margins; a button 164 wide has 88 for the price.
  const costLabel = text('', 24, { style: 'white', maxWidth: width - 76 });
  const costNode = row(6, [costIcon, costLabel]).at(0, 1);
  const goneLabel = text('', 20, { style: 'white', maxWidth: width - 24 }).at(0, 1);
  const buyBtn = button('yellow', '', pay, [width, 48]);
  // The price and the words lie on the same spot of the face, so one has to be hidden while the
  // other shows.
  buyBtn.face.put(costNode);
  buyBtn.face.put(goneLabel);
  return { costIcon, costLabel, costNode, goneLabel, buyBtn };
}

/** The red mark of a reduced price. */
export function saleMark() {
  const saleLabel = text('', 17, { style: 'white' });
  return { saleLabel, saleNode: onField(saleLabel, 30, { fill: '#e23c34', line: '#fff', lineWidth: 2 }) };
}

export default prefab(GiftShopAwardCell, (it) => {
  const goodsName = text('', 18, { style: 'ink', maxWidth: SIZE[0] - 20, least: 19 });
  const picture = new Sprite(undefined, [76, 76]);
  const buy = buyButton(() => it.pay(), 164);
  const sale = saleMark();
  const node = group(
    SIZE,
    rowGround(SIZE),
    glow(58, '255,255,255', 0.9).at(0, 2),
    picture.at(0, 2),
    goodsName.at(0, 65),
    buy.buyBtn.node.at(0, -62),
    sale.saleNode.at(60, 18),
  );
  // The parts of both helpers are spread into the result, so their keys are also the names that
  // the component knows.
  return { node, goodsName, picture, ...buy, ...sale };
});
