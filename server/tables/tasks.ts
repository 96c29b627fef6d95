// Every task whose progress is kept: growth tasks, the day's tasks, the lists of features, and the few that the first lessons
// and the bounties use.

import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { inChinese } from '../core/translate';
import { type Items, itemText, readItems } from './amounts';
import { dailyRows } from './dailyTasks';
import { growthRows } from './growthTasks';
import { keyed } from './keyed';
import { BOUNTY, FISH, UNLOCK } from './tableTasks';
import { TASK, type TaskRow } from './taskRow';
import { listsOfFeatures } from './tasksOfFeatures';

const gold = (count: number) => [ITEM.gold, count] as const;

type Plain = readonly [id: string, text: string, type: TaskType, number: number, awards: Items, target?: string];

const shared: readonly TaskRow[] = [...growthRows(), ...dailyRows];

/** The list of a feature, and its chests. What no other task asks for belongs to a feature that has been taken out. */
const ownRows = listsOfFeatures.flatMap(({ tasks, chests }): readonly Plain[] => {
  const possible = tasks
    .filter(([, , type]) => shared.some(({ tasktype }) => tasktype === type))
    .map(([id, text, type, number, ...rest]): Plain => [id, inChinese(text, number), type, number, ...rest]);
  const target = possible.map(([id]) => id).join();
  const chestRows = chests.map(([id, text, wanted, awards]): Plain => {
    const number = Math.min(wanted, possible.length);
    return [id, inChinese(text, number), TaskType.tasksDone, number, awards, target];
  });
  return [...possible, ...chestRows];
});

const PLAIN: readonly Plain[] = [
  ...ownRows,
  // the first lessons
  ['XS_10001', FISH, TaskType.fishCaught, 3, [gold(300), [ITEM.diamond, 5]]],
  [
    'XS_10002',
    inChinese(['捕鱼获得{0}金币', '捕魚獲得{0}金幣', 'Win {0} Gold']),
    TaskType.goldWon,
    20,
    [
      [ITEM.lamp, 1],
      [ITEM.diamond, 5],
    ],
  ],
  ['XS_10003', UNLOCK, TaskType.cannon, 2, [gold(500), [ITEM.lock, 3]]],
  ['XS_10004', FISH, TaskType.fishCaught, 3, [gold(1000), [ITEM.diamond, 10]]],

  [
    BOUNTY,
    inChinese(['完成海盗悬赏', '完成海盜懸賞', 'Win the Pirate Bounty']),
    TaskType.fishCaught,
    1,
    [[ITEM.diamond, 20]],
  ],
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
