/*
 * Builds the window that lists the player's safe boxes under three tabs. Each tab calls `show`
 * with its index, and the component then loads the list or shows the empty notice.
 */
import { prefab } from '#engine/prefab';
import { nothingYet, panel, row, type Size, tab, tabGroup, text } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { StoringRecordsLayer } from '../../../safeBox/StoringRecordsLayer';
import createRow, { ROW } from './RecordNode';

const WINDOW: Size = [940, 566];
/**
 * The order must match the arrays that `recordLists` returns, as a tab's index picks its array: 0
 * all, 1 fetched, 2 stored.
 */
const LISTS = ['safeBox_all', 'safeBox_fetched', 'safeBox_stored'];

export default prefab(StoringRecordsLayer, (it) => {
  const toggle = LISTS.map((words, i) => tab(words, () => it.show(i)));
  tabGroup(toggle);
  const recordList = list(createRow, { size: [ROW[0] + 12, 356], itemHeight: ROW[1], spacing: 8 });
  const emptyNode = nothingYet('notepad', 'safeBox_noRecords');
  const items = [
    row(14, toggle).at(0, 196),
    recordList.at(0, -22),
    emptyNode.at(0, -20, { active: false }),
    text('safeBox_note', 18, { colour: '#bfeaff', maxWidth: 860, least: 18 }).at(0, -233),
  ];
  return {
    node: panel('safeBox_records', WINDOW, items, () => it.closeBtnClick()),
    toggle,
    recordList,
    emptyNode,
  };
});
