/*
 * Builds the window that lists a player's orders, with a notice for an empty list and a bubble
 * from which a text can be copied. Both of these start inactive; the rows come from createRow, and
 * taps go to the component.
 */
import { prefab } from '#engine/prefab';
import { button, group, LARGE, nothingYet, panel, pill, pressable, text } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { GiftShopRecordLayer } from '../../../giftShop/GiftShopRecordLayer';
import createRow, { COLUMNS, ROW } from './GiftShopRecordItem';

const HEADS = ['orderId', 'orderName', 'orderNum', 'orderTime', 'orderState'];
const BUBBLE = [380, 210] as const;

export default prefab(GiftShopRecordLayer, (it) => {
  // A row takes 68 and a gap 8, so five rows need 5 × 68 + 4 × 8 = 372 of the 400.
  const recordList = list(createRow, { size: [ROW[0], 400], itemHeight: ROW[1], spacing: 8 });
  const emptyNode = nothingYet('notepad', 'giftShop_noOrders');
  const copyLabel = text('', 22, { style: 'white', maxWidth: 340 });
  const bubble = group(
    BUBBLE,
    pill(BUBBLE, { fill: 'rgba(6,33,74,.97)', line: '#ffd764', radius: 22 }),
    text('giftShop_parcels', 19, { colour: '#bfeaff' }).at(0, 70),
    copyLabel.at(0, 20),
    button('green', 'common_copy', () => it.copy(), 'middle').node.at(0, -56),
  );
  // The group is far larger than the bubble, so that a tap beside the bubble hides it too.
  const copyNode = pressable(group([3000, 3000], bubble), () => it.hideCopyNode()).node.place({ active: false });
  const heads = HEADS.map((head, i) =>
    text(`giftShop_${head}`, 19, { style: 'white', maxWidth: 150 }).at(COLUMNS[i]!, 204),
  );
  return {
    node: panel(
      'giftShop_orderTitle',
      LARGE,
      [...heads, recordList.at(0, -16), emptyNode.place({ active: false }), copyNode],
      () => it.closeBtnListener(),
    ),
    recordList,
    emptyNode,
    copyNode,
    copyLabel,
  };
});
