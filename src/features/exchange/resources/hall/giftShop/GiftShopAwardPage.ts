/*
 * Builds the large card of the gift shop, which adds the former price, the limit, the stock and a
 * time to what the small card shows. The price button and the sale mark come from the small card's
 * helpers, so a change there affects both cards.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { floating, glow, glowing, group, moving, rowGround, type Size, text } from '#ui';
import { GiftShopAwardPage } from '../../../giftShop/GiftShopAwardPage';
import { buyButton, saleMark } from './GiftShopAwardCell';

const SIZE: Size = [212, 410];

export default prefab(GiftShopAwardPage, (it) => {
  const picture = new Sprite(undefined, [132, 132]);
  // All five labels share one width, 212 - 24 = 188, and differ in size and colour.
  const words = (size: number, colour?: string) => text('', size, { style: 'ink', colour, maxWidth: SIZE[0] - 24 });
  const [goodsName, wasLabel, limitLabel] = [words(22), words(17, '#b8460c'), words(16)];
  const [stockLabel, timeLabel] = [words(16), words(15)];
  const buy = buyButton(() => it.pay(), 182);
  const sale = saleMark();
  const node = group(
    SIZE,
    rowGround(SIZE, 'ready'),
    goodsName.at(0, 172),
    moving(glow(96, '255,214,110', 0.9), glowing(2.4)).at(0, 76),
    moving(picture, floating(5, 2.8)).at(0, 76),
    sale.saleNode.at(66, 134),
    limitLabel.at(0, -24),
    stockLabel.at(0, -48),
    wasLabel.at(0, -78),
    buy.buyBtn.node.at(0, -120),
    timeLabel.at(0, -174),
  );
  return { node, goodsName, picture, wasLabel, limitLabel, stockLabel, timeLabel, ...buy, ...sale };
});
