// The tasks of the day, in the order in which they are listed: each is a row, with its words in all languages. Players' progress
// is kept by their numbers, so a new one takes the next that is free; 18 to 22 are the chests'.

import { LISTS, TaskType } from '#core/base/tasks';
import { speciesWith } from '#core/fish/species';
import { ITEM } from '#core/items/ids';
import { refuseTwins } from '#engine/twins';
import { inChinese, type Words } from '../core/translate';
import { type Items, itemText } from './amounts';
import { ANY_SKILL, ANY_WARHEAD, GOLDEN_FISH, isPossible, TASK, taskId } from './taskRow';
import { withFeatures } from './tasksOfFeatures';

/**
 * A task as it is written by hand. `dailyRows` turns it into a table row and takes the id from its
 * key, so the task itself does not hold its number.
 */
export interface DailyTask {
  /**
   * Only the Chinese words go into the row, by way of `inChinese`.
   */
  readonly name: Words;
  /** `{0}` is the number. */
  readonly text: Words;
  /**
   * Becomes the row's `tasktype`, and settles what a target means: fish for `fishCaught`, skills
   * for `skillsUsed`, stages of the lottery for `draws`.
   */
  readonly counts: TaskType;
  /** How much it takes. */
  readonly number: number;
  /** What it adds to the day's points. */
  readonly point: number;
  /**
   * `itemText` writes them as "id,count;id,count" in this order; an empty list would be written as
   * "0".
   */
  readonly awards: Items;
  /** Which fish, skills, stages or packs count; without it, any. */
  readonly target?: string;
}

/**
 * The pair must stay a tuple to fit `Items`, hence `as const`.
 */
const gold = (count: number) => [ITEM.gold, count] as const;

/**
 * The keys joined with commas, the same form as the handwritten target "2,3,4,5,6".
 */
const BOSSES = Object.keys(speciesWith('isWanted')).join();

/**
 * The keys are the lasting numbers of the tasks. An object hands out whole-number keys in
 * ascending order, wherever they are written, so a task with a higher number is also listed later.
 * The twelve tasks here bring 260 points together, 80 of them for the two that count payments, and
 * the last chest asks for 200: whoever lowers points should check that it can still be reached.
 */
const DAILY = withFeatures('daily', 'dailyTasks.ts', {
  3: {
    name: ['小小心意', '小小心意', 'A Small Token'],
    text: ['充值任意金额', '儲值任意金額', 'Make any purchase'],
    counts: TaskType.paid,
    number: 1,
    point: 20,
    awards: [gold(2000), [ITEM.freeze, 1]],
  },
  5: {
    name: ['一掷千金', '一擲千金', 'High Roller'],
    text: ['今日充值{0}元', '今日儲值{0}元', 'Spend ¥{0} today'],
    counts: TaskType.paid,
    number: 200,
    point: 60,
    awards: [[ITEM.horn, 1]],
  },
  6: {
    name: ['技能高手', '技能高手', 'Skill Master'],
    text: ['使用{0}次技能', '使用{0}次技能', 'Use {0} skill(s)'],
    counts: TaskType.skillsUsed,
    number: 5,
    point: 10,
    awards: [gold(2000)],
    target: ANY_SKILL,
  },
  7: {
    name: ['轰隆一声', '轟隆一聲', 'Boom!'],
    text: ['使用任意一个弹头', '使用任意一個彈頭', 'Fire any warhead'],
    counts: TaskType.skillsUsed,
    number: 1,
    point: 15,
    awards: [gold(2000), [ITEM.rage, 1]],
    target: ANY_WARHEAD,
  },
  8: {
    name: ['黄金猎手', '黃金獵手', 'Gold Hunter'],
    text: ['捕获{0}条黄金鱼', '捕獲{0}條黃金魚', 'Catch {0} golden fish'],
    counts: TaskType.fishCaught,
    number: 4,
    point: 10,
    awards: [gold(10_000)],
    target: GOLDEN_FISH,
  },
  9: {
    name: ['试试手气', '試試手氣', 'Try Your Luck'],
    text: ['进行{0}次青铜及以上抽奖', '進行{0}次青銅及以上抽獎', 'Make {0} Bronze+ draw(s)'],
    counts: TaskType.draws,
    number: 1,
    point: 15,
    awards: [gold(1000)],
    target: '2,3,4,5,6',
  },
  10: {
    name: ['小有收获', '小有收穫', 'A Fair Catch'],
    text: ['捕获{0}条鱼', '捕獲{0}條魚', 'Catch {0} fish'],
    counts: TaskType.fishCaught,
    number: 200,
    point: 15,
    awards: [gold(1000)],
  },
  11: {
    name: ['满载而归', '滿載而歸', 'Full Nets'],
    text: ['捕获{0}条鱼', '捕獲{0}條魚', 'Catch {0} fish'],
    counts: TaskType.fishCaught,
    number: 2000,
    point: 25,
    awards: [gold(10_000)],
  },
  12: {
    name: ['盆满钵满', '盆滿缽滿', 'Pockets Full'],
    text: ['今日捕鱼获得{0}金币', '今日捕魚獲得{0}金幣', 'Win {0} Gold today'],
    counts: TaskType.goldWon,
    number: 1_000_000,
    point: 20,
    awards: [gold(5000)],
  },
  13: {
    name: ['海上时光', '海上時光', 'Time at Sea'],
    text: ['在线{0}小时', '上線{0}小時', 'Play for {0} hour(s)'],
    counts: TaskType.hoursOnline,
    number: 1,
    point: 20,
    awards: [gold(2000)],
  },
  16: {
    name: ['一网千金', '一網千金', 'A Golden Haul'],
    text: ['单次捕获超过{0}倍', '單次捕獲超過{0}倍', 'Land a single catch over {0}x'],
    counts: TaskType.bestCatch,
    number: 300,
    point: 20,
    awards: [gold(2000)],
  },
  17: {
    name: ['擒贼擒王', '擒賊擒王', 'Aim for the King'],
    text: ['捕获{0}条BOSS鱼', '捕獲{0}條BOSS魚', 'Catch {0} boss(es)'],
    counts: TaskType.fishCaught,
    number: 1,
    point: 30,
    awards: [gold(2000)],
    target: BOSSES,
  },
});

/** Points of the day's tasks that open a chest, by the chest's number. */
const DAY_CHESTS: Readonly<Record<number, readonly [points: number, awards: Items]>> = {
  18: [20, [gold(2000)]],
  19: [50, [gold(5000)]],
  20: [90, [gold(1000)]],
  21: [140, [gold(20_000)]],
  22: [200, [[ITEM.diamondWarhead, 2]]],
};
// Runs as the module loads. One object cannot hold a key twice, so a number can be taken twice
// only across the two tables. Both pass their numbers to `taskId` with `LISTS.daily`, where a
// shared number would give a task and a chest the same id. The pairs of both tables therefore go
// in as one list, each with its number second, for the message to name.
refuseTwins(
  [DAILY, DAY_CHESTS].flatMap((table) => Object.keys(table).map((id) => [table[Number(id)]!, id] as const)),
  (id) => `have the daily task ${id}`,
);

/**
 * Tasks form group 1 and chests group 2, each counted from 1 in `grouporder`: task 3 comes first
 * in its group, and so does chest 18 in the other. `TASK` is spread first, so what a row does not
 * set, such as the name and points of a chest, keeps the value from there. The filter comes last,
 * after the places are given: a row that is left out leaves a gap and the others keep their
 * `grouporder`.
 */
export const dailyRows = [
  ...Object.entries(DAILY).map(([id, { name, text, counts, number, point, awards, target = '0' }], i) => ({
    ...TASK,
    id: taskId(LISTS.daily, Number(id)),
    groups: 1,
    grouporder: i + 1,
    name: inChinese(name),
    describes: inChinese(text, number),
    tasktype: counts,
    number,
    point,
    awards: itemText(awards),
    target,
  })),
  ...Object.entries(DAY_CHESTS).map(([id, [number, awards]], i) => ({
    ...TASK,
    id: taskId(LISTS.daily, Number(id)),
    groups: 2,
    grouporder: i + 1,
    describes: inChinese(['{0}活跃度宝箱', '{0}活躍度寶箱', 'Chest at {0} activity'], number),
    tasktype: TaskType.dayChest,
    number,
    awards: itemText(awards),
  })),
].filter(isPossible);
