/*
 * Builds the window with the list of exchange records and a notice for an empty list, which starts
 * hidden.
 */
import { prefab } from '#engine/prefab';
import { LARGE, nothingYet, panel } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { ExchangeRecordLayer } from '../../phoneBill/ExchangeRecordLayer';
import createRow, { ROW } from './ExchangeRecordCell';

export default prefab(ExchangeRecordLayer, (it) => {
  // Takes its measures from ROW, so that the list and its rows agree.
  const recordList = list(createRow, { size: [ROW[0], 440], itemHeight: ROW[1], spacing: 8 });
  const noneRecord = nothingYet('notepad', 'exchangeRecord_empty').place({ active: false });
  return {
    node: panel('exchangeRecord_title', LARGE, [recordList.at(0, -16), noneRecord], () => it.closeBtnClick()),
    recordList,
    noneRecord,
  };
});
