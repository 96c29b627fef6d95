/*
 * Lays out the window that shows the code of a freshly filled safe box, with buttons to open the
 * records and to copy the code.
 */
import { prefab } from '#engine/prefab';
import { button, group, panel, pill, row, type Size, text } from '#ui';
import { SaveToBoxSuccessLayer } from '../../../safeBox/SaveToBoxSuccessLayer';

const WINDOW: Size = [660, 430];

export default prefab(SaveToBoxSuccessLayer, (it) => {
  // Empty until the component's `onLoad` writes the code into it; copying later reads the text
  // back from this same label.
  const codeLabel = text('', 38, { style: 'gold', maxWidth: 400 });
  const code = group([440, 74], pill([440, 74], { line: '#ffd764', radius: 22 }), codeLabel);
  const records = button('blue', 'safeBox_records', () => it.checkRecordBtnClick(), 'large');
  records.node.name = 'recordsBtn';
  const copy = button('green', 'common_copy', () => it.copyBtnClick(), 'large');
  const items = [
    text('SaveToBoxSuccess', 18, { wrap: 590 }).at(0, 112),
    text('SafeBoxReceiveCode', 19, { style: 'white' }).at(0, 42),
    code.at(0, -14),
    row(30, [records, copy]).at(0, -120),
  ];
  return { node: panel('safeBox_title', WINDOW, items, () => it.closeBtnClick()), codeLabel };
});
