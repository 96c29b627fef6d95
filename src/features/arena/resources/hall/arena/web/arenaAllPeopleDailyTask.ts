import { prefab } from '../../../../../../engine/prefab';
import { Sprite } from '../../../../../../engine/sprite';
import { amount, bar, group, icon, nothingYet, panel, rowGround, type Size, text } from '../../../../../../ui';
import { list } from '../../../../../../ui/lists/ListViewCtrl';
import { ArenaAllPeopleDailyTask } from '../../../../ArenaAllPeopleDailyTask';
import { ArenaAllPeopleDailyTaskItem } from '../../../../ArenaAllPeopleDailyTaskItem';

const ROW: Size = [720, 106];

const row = prefab(ArenaAllPeopleDailyTaskItem, () => {
  const title = text('arena_title', 16, { style: 'ink', colour: '#b04a10', align: 0, maxWidth: 400 }).at(-278, 32);
  const description = text('', 21, { style: 'ink', align: 0, maxWidth: 420 }).at(-278, 6);
  const progress = bar([400, 20], 0, '').at(-78, -27);
  const prize = new Sprite(undefined, [58, 58]).at(208, 0);
  const count = amount('', 25, { align: 0, maxWidth: 92 }).at(244, 0);
  const node = group(
    ROW,
    rowGround(ROW, 'open'),
    icon('tasks', 52).at(-316, 0),
    title,
    description,
    progress,
    prize,
    count,
  );
  return { node, title, description, progress, icon: prize, count };
});

export default prefab(ArenaAllPeopleDailyTask, (it) => {
  const tasks = list(row, { size: [ROW[0] + 16, 350], itemHeight: ROW[1], spacing: 10 });
  const noTask = nothingYet('tasks', 'arena_noTask');
  const items = [tasks.node.at(0, 156), noTask.at(0, -10)];
  return { node: panel('arena_tasks', [820, 470], items, () => it.closeBtnListener()), tasks, noTask };
});
