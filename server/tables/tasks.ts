// Every task whose progress is kept: growth tasks, the day's tasks, those of the returning player, and the few that the
// first lessons and the bounties use.
import { growthRows } from './growthTasks';
import { ITEM, type Items, itemText, keyed, readItems } from './ids';
import { OWN_TASKS } from './ownTasks';
import { TASK, type TaskRow, TaskType, taskId } from './taskRow';

const gold = (count: number) => [ITEM.gold, count] as const;

// ── daily ──

const ANY_SKILL = '101,102,103,104,105';
const ANY_WARHEAD = '106,107,108,109,110,111,112';
export const GOLDEN_FISH = '27,31,39,48,52,23,32,43,51,66,29,19,200,201,202,203';
const BOSSES = '16,26,25,29,44,14,65,58,30,40,42,43,17,77,41,3,801,802';

type Daily = readonly [
  name: string,
  text: string,
  type: TaskType,
  number: number,
  point: number,
  awards: Items,
  target?: string,
];

const DAILY: readonly Daily[] = [
  ['报到！', '完成一次签到', TaskType.daysSigned, 1, 5, [gold(500)]],
  ['天天有礼', '领取2次每日免费礼包', TaskType.freeGifts, 2, 10, [[ITEM.diamond, 5]]],
  ['小小心意', '充值任意金额', TaskType.paid, 1, 20, [gold(2000), [ITEM.freeze, 1]]],
  [
    '礼包控',
    '购买任意一个每日礼包',
    TaskType.packsBought,
    1,
    30,
    [gold(5000), [ITEM.lock, 1]],
    'MR_01,MR_02,MR_03,MR_04',
  ],
  ['一掷千金', '今日充值200元', TaskType.paid, 200, 60, [[ITEM.horn, 1]]],
  ['技能高手', '使用5次技能', TaskType.skillsUsed, 5, 10, [gold(2000)], ANY_SKILL],
  ['轰隆一声', '使用任意一个弹头', TaskType.skillsUsed, 1, 15, [gold(2000), [ITEM.rage, 1]], ANY_WARHEAD],
  ['黄金猎手', '捕获4条黄金鱼', TaskType.fishCaught, 4, 10, [gold(10_000)], GOLDEN_FISH],
  ['试试手气', '进行1次青铜及以上抽奖', TaskType.draws, 1, 15, [gold(1000)], '2,3,4,5,6'],
  ['小有收获', '捕获200条鱼', TaskType.fishCaught, 200, 15, [gold(1000)]],
  ['满载而归', '捕获2000条鱼', TaskType.fishCaught, 2000, 25, [gold(10_000)]],
  ['盆满钵满', '今日捕鱼获得100万金币', TaskType.goldWon, 1_000_000, 20, [gold(5000)]],
  ['海上时光', '在线1小时', TaskType.hoursOnline, 1, 20, [gold(2000)]],
  ['重在参与', '完成1场大奖赛', TaskType.contests, 1, 15, [gold(2000), [ITEM.rage, 1]]],
  ['赛场高手', '大奖赛单场积分超过2800', TaskType.contestScore, 2800, 20, [gold(5000), [ITEM.lamp, 1]]],
  ['一网千金', '单次捕获超过300倍', TaskType.bestCatch, 300, 20, [gold(2000)]],
  ['擒贼擒王', '捕获1条BOSS鱼', TaskType.fishCaught, 1, 30, [gold(2000)], BOSSES],
];

/** Points of the day's tasks that open a chest. */
const DAY_CHESTS: readonly (readonly [points: number, awards: Items])[] = [
  [20, [gold(2000)]],
  [50, [gold(5000)]],
  [90, [gold(1000)]],
  [140, [gold(20_000)]],
  [200, [[ITEM.diamondWarhead, 2]]],
];

const dailyRows: readonly TaskRow[] = [
  ...DAILY.map(([name, describes, tasktype, number, point, awards, target = '0'], i) => ({
    ...TASK,
    id: taskId('MR', i + 1),
    groups: 1,
    grouporder: i + 1,
    name,
    describes,
    tasktype,
    number,
    point,
    awards: itemText(awards),
    target,
  })),
  ...DAY_CHESTS.map(([number, awards], i) => ({
    ...TASK,
    id: taskId('MR', DAILY.length + i + 1),
    groups: 2,
    grouporder: i + 1,
    describes: `${number}活跃度宝箱`,
    tasktype: TaskType.dayChest,
    number,
    awards: itemText(awards),
  })),
];

// ── those that have a file of their own ──

const ownRows: readonly TaskRow[] = OWN_TASKS.map(({ name, describes, awards, id, number, point }, i) => ({
  ...TASK,
  id,
  groups: 1,
  grouporder: DAILY.length + i + 1,
  name: name[0],
  describes: describes[0],
  tasktype: TaskType.own,
  number,
  point,
  awards: itemText(awards),
  target: id,
}));

// ── returning players, first lessons, bounties ──

type Plain = readonly [id: string, text: string, type: TaskType, number: number, awards: Items, target?: string];

/** What the returning player's chests count. */
const COMEBACK_TASKS = 'HG_10001,HG_10002,HG_10003,HG_10004,HG_10005';

const PLAIN: readonly Plain[] = [
  ['HG_10001', '累计签到3天', TaskType.daysSigned, 3, [gold(50_000)]],
  ['HG_10002', '捕获500条鱼', TaskType.fishCaught, 500, [gold(50_000), [ITEM.lock, 5]]],
  ['HG_10003', '捕获20条黄金鱼', TaskType.fishCaught, 20, [gold(50_000), [ITEM.lamp, 2]], GOLDEN_FISH],
  ['HG_10004', '累计在线3小时', TaskType.hoursOnline, 3, [[ITEM.diamond, 50]]],
  ['HG_10005', '使用20次技能', TaskType.skillsUsed, 20, [[ITEM.diamond, 30]], ANY_SKILL],
  // the chests of the returning player: so many of the tasks above
  ['HG_10006', '完成2个特权任务', TaskType.tasksDone, 2, [[ITEM.bronzeWarhead, 1]], COMEBACK_TASKS],
  ['HG_10007', '完成4个特权任务', TaskType.tasksDone, 4, [[ITEM.silverWarhead, 1]], COMEBACK_TASKS],
  ['HG_10008', '完成5个特权任务', TaskType.tasksDone, 5, [[ITEM.goldWarhead, 1]], COMEBACK_TASKS],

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

export const TASKS: readonly TaskRow[] = [...growthRows(), ...dailyRows, ...ownRows, ...plainRows];

/** `taskSys_conf.csv` */
export const TASK_TABLE = keyed(TASKS, 'id');

export const taskRow = (id: string): TaskRow | undefined => TASK_TABLE[id];
export const taskAwards = ({ awards }: TaskRow) => readItems(awards);
