/*
 * Lays out the window of past exchanges: a list of rows and a notice for when there are none. Both
 * are handed back by name beside the node, and the close button calls the component.
 */
import { prefab } from '../../../engine/prefab';
import { group, icon, LARGE, panel, text } from '../../../ui';
import { list } from '../../../ui/lists/ListViewCtrl';
import { duihuanshangjiluLayer } from '../../phoneBill/duihuanshangjiluLayer';
import createRow, { ROW } from './duihuanjiluCell';

export default prefab(duihuanshangjiluLayer, (it) => {
  const recordList = list(createRow, { size: [ROW[0], 440], itemHeight: ROW[1], spacing: 8 });
  const empty = text('exchangeRecord_empty', 22, { style: 'white' });
  // Hidden at first, so that the notice doesn't show before anything is known about the records.
  const noneRecord = group([300, 200], icon('scroll', 110).at(0, 30), empty.at(0, -56)).place({ active: false });
  return {
    node: panel('exchangeRecord_title', LARGE, [recordList.at(0, -16), noneRecord], () => it.closeBtnClick()),
    recordList,
    noneRecord,
  };
});
