// The growth tasks: twenty chains of ever larger goals, each a run of tasks of which the player works on one.

import { LISTS, TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { Skill } from '#core/proto/enums';
import { itemText } from './amounts';
import { BOUNTY } from './tableTasks';
import { ANY_WARHEAD, isPossible, short, TASK, type TaskRow, taskId } from './taskRow';
import { withFeatures } from './tasksOfFeatures';

const repeat = (times: number, value: number) => Array<number>(times).fill(value);

/** What most chains of ten share, task by task. */
const GOLD = [500, 1000, 2000, 3000, 4000, 5000, 6000, 8000, 10_000, 12_000];
const POINTS = [10, ...repeat(9, 20)];
const QUALITY = [1, 1, 1, 2, 2, 3, 3, 3, 4, 4];
const UNLOCKS = [0, 0, 0, 0, 0, 500, 1000, 2000, 3000, 4000];

export interface Chain {
  /** The number of its first task; the others follow. */
  readonly first: number;
  readonly name: string | readonly string[];
  readonly type: TaskType;
  readonly numbers: readonly number[];
  readonly target?: string | readonly string[];
  /** "{0}" is the number. */
  readonly text: string | readonly string[];
  /** Given after the diamonds of the first tasks. */
  readonly bonus?: number;
  readonly points?: readonly number[];
  readonly quality?: readonly number[];
  readonly unlocks?: readonly number[];
  readonly gold?: readonly number[];
  /** Diamonds of the first tasks; the others give the bonus, from 1 up. */
  readonly diamonds?: readonly number[];
}

const { redCrystal, yellowCrystal, blueCrystal, greenCrystal, essence } = ITEM;
const SKILL_NUMBERS = [10, 50, 100, 500, 1000, 5000, 10_000, 20_000, 30_000, 50_000];
const SHORT_CHAIN = {
  points: repeat(5, 10),
  quality: [1, 1, 2, 3, 4],
  unlocks: [0, 0, 0, 500, 1000],
  gold: [500, 1000, 2000, 4000, 8000],
};
const FEW_UNLOCKS = [0, 0, 0, 0, 0, 500, 0, 0, 0, 0];

/** One entry a stage of the lottery, spread over its tasks. */
const stages = <T>([first, ...others]: readonly T[]) => [
  ...Array<T>(4).fill(first!),
  ...others.flatMap((one) => [one, one, one]),
];

const CHAINS = withFeatures('growth', 'growthTasks.ts', {
  1: {
    first: 1,
    name: '猎鱼狂魔',
    type: TaskType.fishCaught,
    numbers: [200, 500, 2000, 5000, 10_000, 20_000, 50_000, 100_000, 300_000],
    text: '累计击杀{0}条鱼',
    bonus: redCrystal,
    points: [...repeat(8, 10), 20],
    quality: [1, 1, 2, 2, 3, 3, 3, 4, 4],
    unlocks: [0, 0, 0, 0, 500, 1000, 2000, 3000, 4000],
  },
  2: {
    first: 10,
    name: '追踪海怪',
    type: TaskType.fishCaught,
    numbers: [1, 5, 20, 50, 100],
    target: '16,58', // the kings of octopuses and crabs
    text: '累计击败{0}次章鱼王或巨钳蟹王',
    ...SHORT_CHAIN,
  },
  3: {
    first: 15,
    name: '人鱼传说',
    type: TaskType.fishCaught,
    numbers: [1, 5, 20, 50, 100],
    target: '14', // the mermaid
    text: '累计捕获{0}条美人鱼',
    ...SHORT_CHAIN,
    points: [...repeat(4, 10), 20],
  },
  4: {
    first: 20,
    name: '搜刮金币',
    type: TaskType.goldWon,
    numbers: [10_000, 50_000, 100_000, 500_000, 1_000_000, 5_000_000, 10_000_000, 50_000_000, 100_000_000, 500_000_000],
    text: '累计捕鱼获得{0}金币',
    bonus: yellowCrystal,
    points: [...repeat(9, 10), 20],
  },
  5: {
    first: 30,
    name: '提升装备',
    type: TaskType.cannon,
    numbers: [50, 100, 300, 500, 1000, 3000, 5000, 8000, 10_000],
    text: '解锁{0}倍炮台',
    bonus: blueCrystal,
    points: [...repeat(8, 10), 20],
    quality: [1, 1, 1, 2, 2, 3, 3, 3, 4],
    unlocks: [0, 0, 0, 0, 0, 500, 1000, 2000, 4000],
    diamonds: [1, 2, 3, 4],
  },
  6: {
    first: 39,
    name: stages(['青铜试炼', '白银试炼', '黄金试炼', '白金试炼', '至尊试炼']),
    type: TaskType.draws,
    numbers: [1, 3, 5, 10, 3, 5, 10, 3, 5, 10, 3, 5, 10, 3, 5, 10],
    target: stages(['2,3,4,5,6', '3,4,5,6', '4,5,6', '5,6', '6']),
    text: stages([
      '累计进行{0}次青铜及以上抽奖',
      '累计进行{0}次白银及以上抽奖',
      '累计进行{0}次黄金及以上抽奖',
      '累计进行{0}次白金及以上抽奖',
      '累计进行{0}次至尊抽奖',
    ]),
    points: [10, 20, 20, 20, 10, 20, 20, 20, 20, 10, 20, 20, 20, 20, 10, 20],
    quality: [1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 4, 4],
    unlocks: [0, 0, 0, 0, 0, 0, 0, 500, 0, 1000, 0, 0, 3000, 5000, 0, 0],
    gold: [500, 1000, 2000, 3000, 1000, 2000, 3000, 2000, 3000, 4000, 3000, 4000, 5000, 5000, 6000, 8000],
    diamonds: stages([1, 2, 3, 4, 5]),
  },
  7: {
    first: 55,
    name: '赏金猎人',
    type: TaskType.tasksDone,
    numbers: [1, 10, 50, 100, 500, 1000],
    target: BOUNTY,
    text: '累计完成{0}次海盗悬赏',
    quality: [1, 1, 2, 2, 3, 4],
    unlocks: [0, 0, 0, 500, 0, 0],
    gold: [500, 1000, 2000, 3000, 4000, 6000],
    diamonds: [1, 2, 3, 4, 5, 6],
  },
  8: {
    first: 61,
    name: '百步穿杨',
    type: TaskType.skillsUsed,
    numbers: SKILL_NUMBERS,
    target: `${Skill.lock},${Skill.freeze}`,
    text: '累计使用{0}次锁定或冰冻',
    bonus: greenCrystal,
  },
  9: {
    first: 71,
    name: '谁能挡我',
    type: TaskType.skillsUsed,
    numbers: SKILL_NUMBERS,
    target: Skill.crazy,
    text: '累计使用{0}次狂暴',
    bonus: greenCrystal,
  },
  11: {
    first: 91,
    name: ['大鱼别跑', '大鱼别跑', '大鱼别跑', '大鱼别跑', '大鱼别跑', ...Array<string>(5).fill('挑剔杀手')],
    type: TaskType.bigFish,
    numbers: [5, 20, 100, 500, 1000, 3000, 5000, 8000, 10_000, 20_000],
    target: [...Array<string>(5).fill('100'), ...Array<string>(5).fill('200')],
    text: [
      ...Array<string>(5).fill('累计捕获{0}条100倍以上的鱼'),
      ...Array<string>(5).fill('累计捕获{0}条200倍以上的鱼'),
    ],
    bonus: ITEM.diamond,
  },
  12: {
    first: 101,
    name: '炸平一切',
    type: TaskType.skillsUsed,
    numbers: [1, 10, 30, 80, 120, 300, 500, 800, 1000, 5000],
    target: ANY_WARHEAD,
    text: '累计使用{0}个弹头',
    bonus: yellowCrystal,
  },
  16: {
    first: 139,
    name: '感谢有你',
    type: TaskType.hoursOnline,
    numbers: [1, 5, 10, 20, 50, 80, 120, 168, 220, 240],
    text: '累计在线{0}小时',
    bonus: yellowCrystal,
    unlocks: FEW_UNLOCKS,
  },
  17: {
    first: 149,
    name: '征服海洋',
    type: TaskType.tasksDone,
    numbers: [20, 50, 100, 200, 500, 800, 1200, 3000, 5000, 10_000],
    text: '累计完成{0}个任务',
    bonus: blueCrystal,
    unlocks: FEW_UNLOCKS,
  },
  18: {
    first: 159,
    name: '巅峰时刻',
    type: TaskType.goldHeld,
    numbers: [50_000, 100_000, 300_000, 500_000, 1_000_000, 3_000_000, 5_000_000, 10_000_000, 50_000_000, 100_000_000],
    text: '携带金币达到{0}',
    bonus: greenCrystal,
  },
  19: {
    first: 169,
    name: '闪闪闪闪',
    type: TaskType.diamondsSpent,
    numbers: [100, 300, 800, 1200, 2000, 2500, 3000, 4000, 5000, 10_000],
    target: String(ITEM.diamond),
    text: '累计消耗{0}钻石',
    bonus: essence,
  },
  20: {
    first: 179,
    name: '土豪爱你',
    type: TaskType.paid,
    numbers: [1, 100, 500, 1000, 3000, 8000, 10_000, 50_000, 80_000, 100_000],
    text: '累计充值{0}元',
    bonus: essence,
    gold: [2000, ...GOLD.slice(1)],
  },
});

const growth = (number: number, rest: Partial<TaskRow>): TaskRow => ({
  ...TASK,
  daytype: 2,
  id: taskId(LISTS.growth, number),
  ...rest,
});

const at = <T>(value: T | readonly T[], i: number) => (Array.isArray(value) ? value[i] : value) as T;

function chainRows(chain: Chain, group: number) {
  const { first, numbers, gold = GOLD, diamonds = [1, 2, 3, 4, 5], bonus = ITEM.diamond } = chain;
  return numbers.map((number, i): TaskRow => {
    const second = diamonds[i] ? [ITEM.diamond, diamonds[i]!] : [bonus, i + 1 - diamonds.length];
    return growth(first + i, {
      tasktype: chain.type,
      groups: group,
      title: group === 1 && i === numbers.length - 1 ? '杀鱼王' : '0',
      nexttask: i < numbers.length - 1 ? taskId(LISTS.growth, first + i + 1) : '0',
      describes: at(chain.text, i).replace('{0}', short(number)),
      point: (chain.points ?? POINTS)[i],
      quality: (chain.quality ?? QUALITY)[i],
      target: at(chain.target ?? '0', i),
      number,
      awards: itemText([[ITEM.gold, gold[i]!], second as [number, number]]),
      name: at(chain.name, i),
      nexttype: 3,
      unlocks: (chain.unlocks ?? UNLOCKS)[i],
      grouporder: i + 1,
    });
  });
}

/** Points that open the chests. All tasks together give 3250. */
const GROWTH_CHESTS = [100, 500, 1000, 1500, 2000, 2500, 3000, 3100, 3150, 3200];
/** The number of the first chest; the others follow. */
const FIRST_CHEST = 189;
/** The number of the first chain's total; the others follow. */
const FIRST_TOTAL = 199;

/** All chains, the chests for growth points, and the chains' totals. Tasks keep their numbers, whichever are left out. */
export function growthRows() {
  const chains = Object.entries(CHAINS)
    .map(([group, chain]) => chainRows(chain, Number(group)))
    .filter(([task]) => isPossible(task!));
  const tasks = chains.flat();
  const most = tasks.reduce((sum, { point }) => sum + point, 0);
  const chests = GROWTH_CHESTS.map((points, i) => {
    const number = Math.min(points, most);
    return growth(FIRST_CHEST + i, {
      tasktype: TaskType.growthChest,
      describes: `累计获得${number}成长点`,
      point: POINTS[i],
      quality: QUALITY[i],
      number,
      awards: itemText([[ITEM.gold, GOLD[i]!], ...(i < 5 ? [[ITEM.diamond, 40 + 10 * i] as const] : [])]),
      unlocks: UNLOCKS[i],
      grouporder: i + 1,
    });
  });
  const totals = chains.map((rows) => {
    const { groups, name, tasktype } = rows[0]!;
    return growth(FIRST_TOTAL + groups - 1, {
      tasktype: TaskType.tasksDone,
      target: rows.map(({ id }) => id).join(),
      number: rows.length,
      // the lottery's chain is named after its last stage, all others after their first task
      name: tasktype === TaskType.draws ? rows.at(-1)!.name : name,
      grouporder: groups,
    });
  });
  return [...tasks, ...chests, ...totals];
}
