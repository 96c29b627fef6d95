// Every task whose progress is kept: growth tasks, the day's tasks, those of the returning player, and the few that the
// first lessons and the bounties use.

import { ITEM } from '#core/items/ids';
import { type Items, itemText, readItems } from './amounts';
import { ANY_SKILL, dailyRows, GOLDEN_FISH } from './dailyTasks';
import { growthRows } from './growthTasks';
import { keyed } from './keyed';
import { TASK, type TaskRow, TaskType } from './taskRow';
import { comebackOfFeatures } from './tasksOfFeatures';

const gold = (count: number) => [ITEM.gold, count] as const;

export type Plain = readonly [id: string, text: string, type: TaskType, number: number, awards: Items, target?: string];

const COMEBACK: readonly Plain[] = [
  ...comebackOfFeatures,
  ['HG_10002', '捕获500条鱼', TaskType.fishCaught, 500, [gold(50_000), [ITEM.lock, 5]]],
  ['HG_10003', '捕获20条黄金鱼', TaskType.fishCaught, 20, [gold(50_000), [ITEM.lamp, 2]], GOLDEN_FISH],
  ['HG_10004', '累计在线3小时', TaskType.hoursOnline, 3, [[ITEM.diamond, 50]]],
  ['HG_10005', '使用20次技能', TaskType.skillsUsed, 20, [[ITEM.diamond, 30]], ANY_SKILL],
];

/** A chest of the returning player, for so many of his tasks. */
function comebackChest(id: string, wanted: number, award: number): Plain {
  const count = Math.min(wanted, COMEBACK.length);
  const target = COMEBACK.map(([task]) => task).join();
  return [id, `完成${count}个特权任务`, TaskType.tasksDone, count, [[award, 1]], target];
}

const PLAIN: readonly Plain[] = [
  ...COMEBACK,
  comebackChest('HG_10006', 2, ITEM.bronzeWarhead),
  comebackChest('HG_10007', 4, ITEM.silverWarhead),
  comebackChest('HG_10008', 5, ITEM.goldWarhead),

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

  ['SJ_10001', '完成海盗悬赏', TaskType.fishCaught, 1, [[ITEM.diamond, 20]]],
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

export const TASKS: readonly TaskRow[] = [...growthRows(), ...dailyRows, ...plainRows];

/** `taskSys_conf.csv` */
export const TASK_TABLE = keyed(TASKS, 'id');

export const taskRow = (id: string): TaskRow | undefined => TASK_TABLE[id];
export const taskAwards = ({ awards }: TaskRow) => readItems(awards);
