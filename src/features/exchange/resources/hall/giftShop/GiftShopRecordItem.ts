/*
 * Builds one row of the order list and exports the measures that the list and its headings share.
 * Taps on its two buttons go to the component, which also receives the labels.
 */
import { prefab } from '#engine/prefab';
import { button, group, row, rowGround, type Size, text } from '#ui';
import { GiftShopRecordItem } from '../../../giftShop/GiftShopRecordItem';

export const ROW: Size = [820, 68];
/** Where the columns of the list stand: number, goods, amount, time and state. */
export const COLUMNS = [-338, -174, -32, 108, 308] as const;

export default prefab(GiftShopRecordItem, (it) => {
  const words = (maxWidth: number) => text('', 18, { style: 'ink', maxWidth });
  const [orderLabel, goodsLabel, countLabel] = [words(124), words(190), words(80)];
  const [timeLabel, stateLabel] = [words(190), words(96)];
  const cancelBtn = button('red', 'giftShop_orderCancel', () => it.cancelListener(), [84, 42, 17]);
  const trackBtn = button('blue', 'giftShop_track', () => it.showTips(), [84, 42, 17]).node;
  // Pairs each label with the column of the same index, so the first stands at -338 and the fourth
  // at 108. The fifth column, 308, holds the state with its buttons.
  const labels = [orderLabel, goodsLabel, countLabel, timeLabel].map((label, i) => label.at(COLUMNS[i]!, 0));
  const state = row(8, [stateLabel, trackBtn, cancelBtn]).at(COLUMNS[4], 0);
  const node = group(ROW, rowGround(ROW), ...labels, state);
  return { node, orderLabel, goodsLabel, countLabel, timeLabel, stateLabel, cancelBtn, trackBtn };
});
