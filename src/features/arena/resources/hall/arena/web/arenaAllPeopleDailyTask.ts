import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { amount, bar, face, group, nothingYet, panel, rowGround, type Size, text, tick } from '#ui';
import { list } from '#ui/lists/ListViewCtrl';
import { rowFace } from '#ui/surfaces';
import { ArenaAllPeopleDailyTask } from '../../../../ArenaAllPeopleDailyTask';
import { ArenaAllPeopleDailyTaskItem } from '../../../../ArenaAllPeopleDailyTaskItem';
import { medals } from '../../../../contestArt';

const ROW: Size = [740, 112];
const PRIZE: Size = [118, 88];

const row = prefab(ArenaAllPeopleDailyTaskItem, () => {
  const grounds = { open: rowFace('open', ROW[1]), done: rowFace('done', ROW[1]) };
  const ground = face(grounds.open, ROW);
  const medal = new Sprite(undefined, [82, 82]).at(-312, 0);
  const title = text('arena_title', 18, { style: 'ink', colour: '#b04a10', align: 0, maxWidth: 430 }).at(-254, 34);
  const description = text('', 22, { style: 'ink', align: 0, maxWidth: 470 }).at(-254, 7);
  const progress = bar([452, 24], 0, '', 'gold').at(-28, -29);
  const prize = new Sprite(undefined, [56, 56]).at(0, 10);
  const count = amount('', 24, { maxWidth: 104 }).at(0, -28);
  const reached = tick(34).at(48, 32);
  const tile = group(PRIZE, rowGround(PRIZE, 'ready'), prize, count, reached).at(292, 0);
  const node = group(ROW, ground, medal, title, description, progress, tile);
  return { node, ground, grounds, medal, medals: medals(), title, description, progress, icon: prize, count, reached };
});

export default prefab(ArenaAllPeopleDailyTask, (it) => {
  const tasks = list(row, { size: [ROW[0] + 16, 376], itemHeight: ROW[1], spacing: 10 });
  const noTask = nothingYet('tasks', 'arena_noTask');
  const items = [tasks.node.at(0, 170), noTask.at(0, -10)];
  return { node: panel('arena_tasks', [820, 480], items, () => it.closeBtnListener()), tasks, noTask };
});
