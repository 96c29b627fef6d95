// The growth tasks: twenty chains of ever larger goals, each a run of tasks of which the player works on one.

import { LISTS, TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { Skill } from '#core/proto/enums';
import { inChinese, type Words } from '../core/translate';
import { itemText } from './amounts';
import { BOUNTY } from './tableTasks';
import { ANY_WARHEAD, isPossible, TASK, type TaskRow, taskId } from './taskRow';
import { withFeatures } from './tasksOfFeatures';

const repeat = (times: number, value: number) => Array<number>(times).fill(value);

/** What most chains of ten share, task by task. */
const GOLD = [500, 1000, 2000, 3000, 4000, 5000, 6000, 8000, 10_000, 12_000];
/**
 * Ten places, 190 points in all: 10 for the first task and 20 for each of the nine others. The
 * chests read it too, by their own place.
 */
const POINTS = [10, ...repeat(9, 20)];
/**
 * Read by place like the points, and by the chests as well.
 */
const QUALITY = [1, 1, 1, 2, 2, 3, 3, 3, 4, 4];
/**
 * Keys count from 1, while the lists count from 0: the sixth task has index 5 and finds its
 * cannon, 500, under 6.
 */
const UNLOCKS: Unlocks = { 6: 500, 7: 1000, 8: 2000, 9: 3000, 10: 4000 };

/** The cannons that rewards take, by the place of their task in the chain; the others take none. */
type Unlocks = Readonly<Record<number, number>>;

/**
 * A chain is written as lists that run side by side. `numbers` decides how many tasks there are,
 * and the other lists are read at the same place. The shared defaults for gold, points and quality
 * hold ten entries, so a longer chain, such as the lottery's with 16, must bring its own. A place
 * without points would turn the sum in `growthRows` into NaN, and with it the number of every
 * chest.
 */
export interface Chain {
  /** The number of its first task; the others follow. */
  readonly first: number;
  /**
   * Either one set of words for the whole chain or one set for each task; `wordsAt` tells them
   * apart.
   */
  readonly name: Words | readonly Words[];
  readonly counts: TaskType;
  /**
   * How much each task takes, rising within a chain except in the lottery's, where the count
   * begins again at 3 with each new stage.
   */
  readonly numbers: readonly number[];
  /**
   * One string holds for all tasks, a list has one for each. Without it the rows say "0".
   */
  readonly target?: string | readonly string[];
  /** `{0}` is the number, `{1}` the target. */
  readonly text: Words | readonly Words[];
  /** Given after the diamonds of the first tasks. */
  readonly bonus?: number;
  readonly points?: readonly number[];
  readonly quality?: readonly number[];
  /**
   * Replaces the default as a whole and is not merged with it: `{ 6: 500 }` leaves tasks 7 to 10
   * without a cannon.
   */
  readonly unlocks?: Unlocks;
  /**
   * Also replaces the default as a whole, which is why chain 20 spreads the rest of `GOLD` to
   * change the first amount alone.
   */
  readonly gold?: readonly number[];
  /** Diamonds of the first tasks; the others give the bonus, from 1 up. */
  readonly diamonds?: readonly number[];
}

/**
 * These serve as bonuses. The forging of cannons uses them up: crystals as its cost, essence to
 * make it succeed for sure.
 */
const { redCrystal, yellowCrystal, blueCrystal, greenCrystal, essence } = ITEM;
/**
 * Ten goals, so that the chains which share them can do with the default lists of ten.
 */
const SKILL_NUMBERS = [10, 50, 100, 500, 1000, 5000, 10_000, 20_000, 30_000, 50_000];
/**
 * For chains of five. What a chain writes after spreading this wins, as the points of chain 3 do
 * with their 20 at the end. The five default diamonds cover all five tasks, so no bonus is needed.
 */
const SHORT_CHAIN = {
  points: repeat(5, 10),
  quality: [1, 1, 2, 3, 4],
  unlocks: { 4: 500, 5: 1000 },
  gold: [500, 1000, 2000, 4000, 8000],
};

/** One entry a stage of the lottery, spread over its tasks. */
const stages = <T>([first, ...others]: readonly T[]) => [
  ...Array<T>(4).fill(first!),
  ...others.flatMap((one) => [one, one, one]),
];

/** One for the first five tasks, one for the others. */
const halves = <T>(first: T, second: T) => [...Array<T>(5).fill(first), ...Array<T>(5).fill(second)];

/**
 * The key is the chain's group. Its tasks take the numbers from `first` on, and the next chain
 * begins right behind: chain 1 has nine tasks, 1 to 9, and chain 2 starts at 10. The last chain
 * ends at 188, just before the first chest at 189. A chain made longer would therefore run into
 * the numbers of its neighbour. For the lottery, `stages` gives four tasks to the first stage and
 * three to each of the four others, which makes the 16 that `numbers` has.
 */
const CHAINS = withFeatures('growth', 'growthTasks.ts', {
  1: {
    first: 1,
    name: ['猎鱼狂魔', '獵魚狂魔', 'Fish Fiend'],
    counts: TaskType.fishCaught,
    numbers: [200, 500, 2000, 5000, 10_000, 20_000, 50_000, 100_000, 300_000],
    text: ['累计击杀{0}条鱼', '累計擊殺{0}條魚', 'Catch {0} fish in total'],
    bonus: redCrystal,
    points: [...repeat(8, 10), 20],
    quality: [1, 1, 2, 2, 3, 3, 3, 4, 4],
    unlocks: { 5: 500, 6: 1000, 7: 2000, 8: 3000, 9: 4000 },
  },
  2: {
    first: 10,
    name: ['追踪海怪', '追蹤海怪', "On the Monster's Trail"],
    counts: TaskType.fishCaught,
    numbers: [1, 5, 20, 50, 100],
    target: '16,58', // the kings of octopuses and crabs
    text: ['累计击败{0}次章鱼王或巨钳蟹王', '累計擊敗{0}次章魚王或巨鉗蟹王', 'Catch {0} Octopus/Crab King(s)'],
    ...SHORT_CHAIN,
  },
  3: {
    first: 15,
    name: ['人鱼传说', '人魚傳說', 'Tale of the Mermaid'],
    counts: TaskType.fishCaught,
    numbers: [1, 5, 20, 50, 100],
    target: '14', // the mermaid
    text: ['累计捕获{0}条美人鱼', '累計捕獲{0}條美人魚', 'Catch {0} mermaid(s)'],
    ...SHORT_CHAIN,
    points: [...repeat(4, 10), 20],
  },
  4: {
    first: 20,
    name: ['搜刮金币', '搜刮金幣', 'Gold Rush'],
    counts: TaskType.goldWon,
    numbers: [10_000, 50_000, 100_000, 500_000, 1_000_000, 5_000_000, 10_000_000, 50_000_000, 100_000_000, 500_000_000],
    text: ['累计捕鱼获得{0}金币', '累計捕魚獲得{0}金幣', 'Win {0} Gold in total'],
    bonus: yellowCrystal,
    points: [...repeat(9, 10), 20],
  },
  5: {
    first: 30,
    name: ['提升装备', '提升裝備', 'Bigger Guns'],
    counts: TaskType.cannon,
    numbers: [50, 100, 300, 500, 1000, 3000, 5000, 8000, 10_000],
    text: ['解锁{0}倍炮台', '解鎖{0}倍砲台', 'Unlock the {0}x Cannon'],
    bonus: blueCrystal,
    points: [...repeat(8, 10), 20],
    quality: [1, 1, 1, 2, 2, 3, 3, 3, 4],
    unlocks: { 6: 500, 7: 1000, 8: 2000, 9: 4000 },
    diamonds: [1, 2, 3, 4],
  },
  6: {
    first: 39,
    name: stages([
      ['青铜试炼', '青銅試煉', 'Bronze Trial'],
      ['白银试炼', '白銀試煉', 'Silver Trial'],
      ['黄金试炼', '黃金試煉', 'Gold Trial'],
      ['白金试炼', '白金試煉', 'Platinum Trial'],
      ['至尊试炼', '至尊試煉', 'Supreme Trial'],
    ]),
    counts: TaskType.draws,
    numbers: [1, 3, 5, 10, 3, 5, 10, 3, 5, 10, 3, 5, 10, 3, 5, 10],
    target: stages(['2,3,4,5,6', '3,4,5,6', '4,5,6', '5,6', '6']),
    text: stages([
      ['累计进行{0}次青铜及以上抽奖', '累計進行{0}次青銅及以上抽獎', 'Make {0} Bronze+ draw(s)'],
      ['累计进行{0}次白银及以上抽奖', '累計進行{0}次白銀及以上抽獎', 'Make {0} Silver+ draw(s)'],
      ['累计进行{0}次黄金及以上抽奖', '累計進行{0}次黃金及以上抽獎', 'Make {0} Gold+ draw(s)'],
      ['累计进行{0}次白金及以上抽奖', '累計進行{0}次白金及以上抽獎', 'Make {0} Platinum+ draw(s)'],
      ['累计进行{0}次至尊抽奖', '累計進行{0}次至尊抽獎', 'Make {0} Supreme draw(s)'],
    ]),
    points: [10, 20, 20, 20, 10, 20, 20, 20, 20, 10, 20, 20, 20, 20, 10, 20],
    quality: [1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 4, 4],
    unlocks: { 8: 500, 10: 1000, 13: 3000, 14: 5000 },
    gold: [500, 1000, 2000, 3000, 1000, 2000, 3000, 2000, 3000, 4000, 3000, 4000, 5000, 5000, 6000, 8000],
    diamonds: stages([1, 2, 3, 4, 5]),
  },
  7: {
    first: 55,
    name: ['赏金猎人', '賞金獵人', 'Bounty Hunter'],
    counts: TaskType.tasksDone,
    numbers: [1, 10, 50, 100, 500, 1000],
    target: BOUNTY,
    text: ['累计完成{0}次海盗悬赏', '累計完成{0}次海盜懸賞', 'Win {0} bounty hunt(s)'],
    quality: [1, 1, 2, 2, 3, 4],
    unlocks: { 4: 500 },
    gold: [500, 1000, 2000, 3000, 4000, 6000],
    diamonds: [1, 2, 3, 4, 5, 6],
  },
  8: {
    first: 61,
    name: ['百步穿杨', '百步穿楊', 'Sharpshooter'],
    counts: TaskType.skillsUsed,
    numbers: SKILL_NUMBERS,
    target: `${Skill.lock},${Skill.freeze}`,
    text: ['累计使用{0}次锁定或冰冻', '累計使用{0}次鎖定或冰凍', 'Lock on or freeze {0} time(s)'],
    bonus: greenCrystal,
  },
  9: {
    first: 71,
    name: ['谁能挡我', '誰能擋我', 'Unstoppable'],
    counts: TaskType.skillsUsed,
    numbers: SKILL_NUMBERS,
    target: Skill.crazy,
    text: ['累计使用{0}次狂暴', '累計使用{0}次狂暴', 'Use Rage {0} time(s)'],
    bonus: greenCrystal,
  },
  11: {
    first: 91,
    name: halves(['大鱼别跑', '大魚別跑', 'Not So Fast!'], ['挑剔杀手', '挑剔殺手', 'Picky Hunter']),
    counts: TaskType.bigFish,
    numbers: [5, 20, 100, 500, 1000, 3000, 5000, 8000, 10_000, 20_000],
    target: halves('100', '200'),
    text: ['累计捕获{0}条{1}倍以上的鱼', '累計捕獲{0}條{1}倍以上的魚', 'Catch {0} fish of {1}x+'],
    bonus: ITEM.diamond,
  },
  12: {
    first: 101,
    name: ['炸平一切', '炸平一切', 'Blow It All Up'],
    counts: TaskType.skillsUsed,
    numbers: [1, 10, 30, 80, 120, 300, 500, 800, 1000, 5000],
    target: ANY_WARHEAD,
    text: ['累计使用{0}个弹头', '累計使用{0}個彈頭', 'Fire {0} warhead(s)'],
    bonus: yellowCrystal,
  },
  16: {
    first: 139,
    name: ['感谢有你', '感謝有你', 'Thanks to You'],
    counts: TaskType.hoursOnline,
    numbers: [1, 5, 10, 20, 50, 80, 120, 168, 220, 240],
    text: ['累计在线{0}小时', '累計上線{0}小時', 'Play for {0} hour(s)'],
    bonus: yellowCrystal,
    unlocks: { 6: 500 },
  },
  17: {
    first: 149,
    name: ['征服海洋', '征服海洋', 'Lord of the Ocean'],
    counts: TaskType.tasksDone,
    numbers: [20, 50, 100, 200, 500, 800, 1200, 3000, 5000, 10_000],
    text: ['累计完成{0}个任务', '累計完成{0}個任務', 'Complete {0} task(s)'],
    bonus: blueCrystal,
    unlocks: { 6: 500 },
  },
  18: {
    first: 159,
    name: ['巅峰时刻', '巔峰時刻', 'At the Top'],
    counts: TaskType.goldHeld,
    numbers: [50_000, 100_000, 300_000, 500_000, 1_000_000, 3_000_000, 5_000_000, 10_000_000, 50_000_000, 100_000_000],
    text: ['携带金币达到{0}', '攜帶金幣達到{0}', 'Hold {0} Gold at once'],
    bonus: greenCrystal,
  },
  19: {
    first: 169,
    name: ['闪闪闪闪', '閃閃閃閃', 'Sparkle Sparkle'],
    counts: TaskType.diamondsSpent,
    numbers: [100, 300, 800, 1200, 2000, 2500, 3000, 4000, 5000, 10_000],
    target: String(ITEM.diamond),
    text: ['累计消耗{0}钻石', '累計消耗{0}鑽石', 'Spend {0} Gems in total'],
    bonus: essence,
  },
  20: {
    first: 179,
    name: ['土豪爱你', '土豪愛你', 'Big Spender'],
    counts: TaskType.paid,
    numbers: [1, 100, 500, 1000, 3000, 8000, 10_000, 50_000, 80_000, 100_000],
    text: ['累计充值{0}元', '累計儲值{0}元', 'Spend ¥{0} in total'],
    bonus: essence,
    gold: [2000, ...GOLD.slice(1)],
  },
});

/**
 * The base of all three kinds of rows: tasks, chests and totals. `rest` is spread last and wins
 * over `TASK`; what it leaves out keeps the value from there.
 */
const growth = (number: number, rest: Partial<TaskRow>): TaskRow => ({
  ...TASK,
  daytype: 2,
  id: taskId(LISTS.growth, number),
  ...rest,
});

/**
 * A single set of words begins with a string, a list of sets with an array, so the first element
 * decides. A shared set is returned whole for every place.
 */
const wordsAt = (value: Words | readonly Words[], i: number) => (Array.isArray(value[0]) ? value[i] : value) as Words;

/**
 * Makes one row for each number and links it to the next. The rows are built before anything is
 * left out, so ids and places depend only on what the chain itself says.
 */
function chainRows(chain: Chain, group: number) {
  // With the five default diamonds the bonus begins at the sixth task. A chain that names no bonus
  // goes on with diamonds, counted from 1 again.
  const { first, numbers, gold = GOLD, diamonds = [1, 2, 3, 4, 5], bonus = ITEM.diamond } = chain;
  return numbers.map((number, i): TaskRow => {
    // The string has to be tested for first: taking `[i]` of "16,58" would give the single
    // character "1" and not the target.
    const target = typeof chain.target === 'string' ? chain.target : (chain.target?.[i] ?? '0');
    // Only the words get the string; the row's own `number` below stays a number.
    const said = chain.counts === TaskType.cannon ? String(number) : number; // "10000x", as the cannon itself says
    // Chain 1 gives 1 to 5 diamonds, then at index 5 one red crystal (5 + 1 - 5) and at index 8
    // four. Chain 5 lists four diamonds, so its fifth task already gives one blue crystal. An
    // amount of 0 in the list would count as missing and lead to a bonus of zero or less, so
    // amounts start at 1.
    const second = diamonds[i] ? [ITEM.diamond, diamonds[i]!] : [bonus, i + 1 - diamonds.length];
    // `nexttask` holds the id of the following row, and "0" on the last one, where the chain ends.
    // Only the last task of chain 1 brings a title.
    return growth(first + i, {
      tasktype: chain.counts,
      groups: group,
      title: group === 1 && i === numbers.length - 1 ? inChinese(['杀鱼王', '殺魚王', 'King of Catches']) : '0',
      nexttask: i < numbers.length - 1 ? taskId(LISTS.growth, first + i + 1) : '0',
      describes: inChinese(wordsAt(chain.text, i), said, target),
      point: (chain.points ?? POINTS)[i],
      quality: (chain.quality ?? QUALITY)[i],
      target,
      number,
      awards: itemText([[ITEM.gold, gold[i]!], second as [number, number]]),
      name: inChinese(wordsAt(chain.name, i)),
      nexttype: 3,
      unlocks: (chain.unlocks ?? UNLOCKS)[i + 1] ?? 0,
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
  // The first task speaks for its whole chain, which stays or goes as one, so no `nexttask` leads
  // to a row that was dropped. Keys are strings, and `chainRows` compares the group with the
  // number 1, hence `Number`.
  const chains = Object.entries(CHAINS)
    .map(([group, chain]) => chainRows(chain, Number(group)))
    .filter(([task]) => isPossible(task!));
  const tasks = chains.flat();
  // Adds up the tasks that are left and nothing else; the points on the chests' own rows do not
  // count towards it.
  const most = tasks.reduce((sum, { point }) => sum + point, 0);
  const chests = GROWTH_CHESTS.map((points, i) => {
    // No chest asks for more than the tasks can give. Were 2520 points left, the chests at 3000,
    // 3100, 3150 and 3200 would all ask for 2520, and the smaller ones would stay as they are.
    const number = Math.min(points, most);
    // The first five chests add 40, 50, 60, 70 and 80 diamonds to their gold; the others give gold
    // alone.
    return growth(FIRST_CHEST + i, {
      tasktype: TaskType.growthChest,
      describes: inChinese(['累计获得{0}成长点', '累計獲得{0}成長點', 'Earn {0} growth points'], number),
      point: POINTS[i],
      quality: QUALITY[i],
      number,
      awards: itemText([[ITEM.gold, GOLD[i]!], ...(i < 5 ? [[ITEM.diamond, 40 + 10 * i] as const] : [])]),
      unlocks: UNLOCKS[i + 1] ?? 0,
      grouporder: i + 1,
    });
  });
  // One row for each chain that is left, finished when all its tasks are: the target lists their
  // ids, and the number is how many there are.
  const totals = chains.map((rows) => {
    const { groups, name, tasktype } = rows[0]!;
    // Goes by the group and not by the place in `chains`, so a total keeps its number when earlier
    // chains are left out: chain 7 has 205 and chain 20 has 218 in any case.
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
