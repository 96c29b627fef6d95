/*
 * Arranges the view for filling a safe box: the box's contents on the left, the bag's items that
 * can be given on the right, and three buttons below. The component moves items between the two
 * grids and asks for the code, while leaving the view is up to the caller's `close`.
 */
import { built } from '#engine/prefab';
import { button, group, icon, row, text } from '#ui';
import { SafeBoxPane } from '../../../safeBox/SafeBoxPane';
import { SIZE } from './measures';
import { goodsCell, shelf, storeHalf, storeSide } from './pieces';

export const safeBoxPane = (close: () => void) =>
  built(SafeBoxPane, (it) => {
    // Six kinds fit without scrolling: two rows of 108, a gap of 12 and twice the padding of 8
    // make 244, below the height of 256.
    const box = shelf(3, [424, 256], 12);
    const note = text('safeBox_note', 16, { colour: '#bfeaff', wrap: 410 });
    const right = storeSide('bag_title', icon('backpack', 110), 'safeBox_nothingToGive');
    const makeCodeBtn = button('green', 'safeBox_makeCode', () => void it.makeVoucherCode(), [200, 56, 26]);
    const records = button('yellow', 'safeBox_records', () => it.checkRecordBtnClick(), [200, 56, 26]);
    records.node.name = 'allRecordsBtn';
    const back = button('blue', 'common_back', close, [200, 56, 26]);
    return {
      node: group(
        SIZE,
        storeHalf('safeBox_title', box.pane.at(0, 6), note.at(0, -152)).at(-232, 30),
        right.node.at(232, 30),
        row(32, [back, records, makeCodeBtn]).at(0, -208),
      ),
      leftLayout_SB: box.goods,
      rightLayout_SB: right.goods,
      rightEmpty: right.empty,
      goodsPrefab: goodsCell(94),
      goodsPreY: goodsCell(108),
      makeCodeBtn,
    };
  });
