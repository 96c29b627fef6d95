/*
 * Builds the safe box page, with the box on the left, the bag on the right and three buttons
 * below. Both sides come from storeSide of the warehouse page, so a change there shows here too.
 */
import { SafeBoxPane } from '../../../src/bag/safeBox/SafeBoxPane';
import { prefab } from '../../../src/engine/prefab';
import { button, group, row, text } from '../../../src/ui';
import { SIZE } from './measures';
import { goodsCell } from './pieces';
import { storeSide } from './warehousePane';

export const safeBoxPane = (close: () => void) =>
  prefab(SafeBoxPane, (it) => {
    // Three columns here instead of the usual four. The `empty` text of this side is not handed to
    // SafeBoxPane; that of the right side is.
    const left = storeSide('safeBox_title', '', 3);
    const right = storeSide('bag_title', 'safeBox_nothingToGive');
    const makeCodeBtn = button('green', 'safeBox_makeCode', () => void it.makeVoucherCode(), [200, 56, 26]);
    const records = button('yellow', 'safeBox_records', () => it.checkRecordBtnClick(), [200, 56, 26]);
    records.node.name = 'allRecordsBtn';
    // Going back calls the function from outside directly, while the other two buttons go through
    // SafeBoxPane.
    const back = button('blue', 'common_back', close, [200, 56, 26]);
    return {
      node: group(
        SIZE,
        left.node.at(-232, 30),
        right.node.at(232, 30),
        text('safeBox_note', 15, { colour: '#bfeaff', wrap: 400 }).at(-232, -112),
        row(32, [back, records, makeCodeBtn]).at(0, -208),
      ),
      leftLayout_SB: left.goods,
      rightLayout_SB: right.goods,
      rightEmpty: right.empty,
      goodsPre: goodsCell(94),
      makeCodeBtn,
    };
  })();
