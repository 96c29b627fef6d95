/*
 * Lists the tasks of the contest, each with a title, a description and its prize as an icon with a
 * count. The rows are built blank and belong to the item component, while the window holds the
 * list and a notice for when there is no task.
 */
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, group, nothingYet, panel, rowGround, type Size, text } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { ArenaAllPeopleDailyTask } from '../../../../ArenaAllPeopleDailyTask';
import { ArenaAllPeopleDailyTaskItem } from '../../../../ArenaAllPeopleDailyTaskItem';

const ROW: Size = [740, 82];

const row = prefab(ArenaAllPeopleDailyTaskItem, () => {
  const title = text('arena_title', 18, { style: 'ink', colour: '#b04a10', align: 0, maxWidth: 480 }).at(-346, 18);
  const description = text('', 22, { style: 'ink', align: 0, maxWidth: 520 }).at(-346, -13);
  const icon = new Sprite(undefined, [58, 58]).at(222, 0);
  const count = amount('', 26, { align: 0, maxWidth: 100 }).at(258, 0);
  return { node: group(ROW, rowGround(ROW, 'open'), title, description, icon, count), title, description, icon, count };
});

export default prefab(ArenaAllPeopleDailyTask, (it) => {
  // The list is 16 wider than its rows of 740. Four rows of 82 with three gaps of 10 take 358 of
  // the 376.
  const tasks = list(row, { size: [ROW[0] + 16, 376], itemHeight: ROW[1], spacing: 10 });
  const noTask = nothingYet('tasks', 'arena_noTask');
  const items = [tasks.node.at(0, 170), noTask.at(0, -10)];
  return { node: panel('arena_tasks', [820, 480], items, () => it.closeBtnListener()), tasks, noTask };
});
