// Every task whose progress is kept: growth tasks, the day's tasks, the lists of features, and the few that the first lessons
// and the bounties use.

import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { type Items, itemText, readItems } from './amounts';
import { dailyRows } from './dailyTasks';
import { growthRows } from './growthTasks';
import { keyed } from './keyed';
import { BOUNTY } from './tableTasks';
import { TASK, type TaskRow } from './taskRow';
import { listsOfFeatures } from './tasksOfFeatures';

const gold = (count: number) => [ITEM.gold, count] as const;

export type Plain = readonly [id: string, text: string, type: TaskType, number: number, awards: Items, target?: string];

const shared: readonly TaskRow[] = [...growthRows(), ...dailyRows];

/** The list of a feature, and its chests. What no other task asks for belongs to a feature that has been taken out. */
const ownRows = listsOfFeatures.flatMap(({ tasks, chests }): readonly Plain[] => {
  const possible = tasks.filter(([, , type]) => shared.some(({ tasktype }) => tasktype === type));
  const target = possible.map(([id]) => id).join();
  const chestRows = chests.map(([id, text, wanted, awards]): Plain => {
    const number = Math.min(wanted, possible.length);
    return [id, text.replace('{0}', String(number)), TaskType.tasksDone, number, awards, target];
  });
  return [...possible, ...chestRows];
});

const PLAIN: readonly Plain[] = [
  ...ownRows,
  // the first lessons
  ['XS_10001', '捕获{0}条鱼', TaskType.fishCaught, 3, [gold(300), [ITEM.diamond, 5]]],
  [
    'XS_10002',
    '捕鱼获得{0}金币',
    TaskType.goldWon,
    20,
    [
      [ITEM.lamp, 1],
      [ITEM.diamond, 5],
    ],
  ],
  ['XS_10003', '解锁{0}倍炮台', TaskType.cannon, 2, [gold(500), [ITEM.lock, 3]]],
  ['XS_10004', '捕获{0}条鱼', TaskType.fishCaught, 3, [gold(1000), [ITEM.diamond, 10]]],

  [BOUNTY, '完成海盗悬赏', TaskType.fishCaught, 1, [[ITEM.diamond, 20]]],
];

const plainRows: readonly TaskRow[] = PLAIN.map(([id, describes, tasktype, number, awards, target = '0'], i) => ({
  ...TASK,
  id,
  describes,
  tasktype,
  number,
  awards: itemText(awards),
  target,
  grouporder: i + 1,
}));

export const TASKS: readonly TaskRow[] = [...shared, ...plainRows];

/** `taskSys_conf.csv` */
export const TASK_TABLE = keyed(TASKS, 'id');

export const taskRow = (id: string): TaskRow | undefined => TASK_TABLE[id];
export const taskAwards = ({ awards }: TaskRow) => readItems(awards);
