import { prefab } from '../../src/engine/prefab';
import { duihuanshangjiluLayer } from '../../src/exchange/phoneBill/duihuanshangjiluLayer';
import { group, icon, LARGE, panel, text } from '../../src/ui';
import { list } from '../../src/ui/lists/ListViewCtrl';
import createRow, { ROW } from './duihuanjiluCell';

export default prefab(duihuanshangjiluLayer, (it) => {
  const recordList = list(createRow, { size: [ROW[0], 440], itemHeight: ROW[1], spacing: 8 });
  const empty = text('exchangeRecord_empty', 22, { style: 'white' });
  const noneRecord = group([300, 200], icon('scroll', 110).at(0, 30), empty.at(0, -56)).place({ active: false });
  return {
    node: panel('exchangeRecord_title', LARGE, [recordList.at(0, -16), noneRecord], () => it.closeBtnClick()),
    recordList,
    noneRecord,
  };
});
