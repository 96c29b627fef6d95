// The activities of the board, each with its words in all languages. It lasts a day or a week, begins anew after that, and pays
// stage by stage.

import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import type { Words } from '../../core/translate';
import type { Items } from '../../tables/amounts';
import { GOLDEN_FISH } from '../../tables/taskRow';

interface Stage {
  /** `{0}` is the goal. */
  readonly text: Words;
  readonly tasktype: TaskType;
  /** Which of them count; "0" is any. */
  readonly target: string;
  readonly goal: number;
  readonly items: Items;
}

export interface Campaign {
  /** Its number, and which page clients show it on. What players have done is kept by it. */
  readonly type: number;
  readonly name: Words;
  readonly lasts: 'day' | 'week';
  readonly stages: readonly Stage[];
}

const gold = (count: number) => [ITEM.gold, count] as const;
const diamonds = (count: number) => [ITEM.diamond, count] as const;

type Goal = readonly [goal: number, items: Items];
const counting = (tasktype: TaskType, text: Words, goals: readonly Goal[], target = '0') =>
  goals.map(([goal, items]): Stage => ({ text, tasktype, target, goal, items }));

const CATCH: Words = ['捕获{0}条鱼', '捕獲{0}條魚', 'Catch {0} fish'];
const FINISH: Words = ['完成{0}场大奖赛', '完成{0}場大獎賽', 'Play {0} Grand Prix match(es)'];

export const CAMPAIGNS: readonly Campaign[] = [
  {
    type: 101,
    name: ['满载而归', '滿載而歸', 'Full Nets'],
    lasts: 'day',
    stages: counting(TaskType.fishCaught, CATCH, [
      [100, [gold(1000)]],
      [500, [gold(2000), [ITEM.lock, 1]]],
      [1500, [gold(5000), [ITEM.freeze, 2]]],
    ]),
  },
  {
    type: 102,
    name: ['大鱼猎手', '大魚獵手', 'Big Catches'],
    lasts: 'week',
    stages: counting(
      TaskType.bigFish,
      ['累计捕获{0}条100倍以上的鱼', '累計捕獲{0}條100倍以上的魚', 'Catch {0} fish of 100x or more'],
      [
        [5, [gold(5000), [ITEM.lock, 2]]],
        [20, [gold(20_000), [ITEM.rage, 2]]],
        [60, [gold(50_000), diamonds(30)]],
      ],
      '100',
    ),
  },
  {
    type: 103,
    name: ['黄金猎手', '黃金獵手', 'Gold Hunter'],
    lasts: 'week',
    stages: counting(
      TaskType.fishCaught,
      ['捕获{0}条黄金鱼', '捕獲{0}條黃金魚', 'Catch {0} golden fish'],
      [
        [10, [gold(10_000), [ITEM.lock, 2]]],
        [30, [gold(30_000), [ITEM.lamp, 2]]],
        [80, [gold(60_000), diamonds(30)]],
        [150, [gold(100_000), diamonds(50), [ITEM.silverWarhead, 1]]],
      ],
      GOLDEN_FISH,
    ),
  },
  {
    type: 104,
    name: ['赛场高手', '賽場高手', 'Contest Ace'],
    lasts: 'week',
    // clients lead to the contest from all but the third stage, which is played at any table
    stages: [
      ...counting(TaskType.contests, FINISH, [
        [1, [gold(5000), [ITEM.rage, 1]]],
        [5, [gold(20_000), diamonds(20)]],
      ]),
      ...counting(TaskType.fishCaught, CATCH, [[1000, [gold(20_000), [ITEM.freeze, 3]]]]),
      ...counting(TaskType.contests, FINISH, [[15, [gold(60_000), diamonds(50)]]]),
    ],
  },
  {
    type: 110,
    name: ['每周捕鱼', '每週捕魚', 'Weekly Catch'],
    lasts: 'week',
    stages: counting(
      TaskType.goldWon,
      ['捕鱼获得{0}金币', '捕魚獲得{0}金幣', 'Win {0} Gold'],
      [
        [500_000, [gold(10_000), [ITEM.lock, 3]]],
        [2_000_000, [gold(30_000), diamonds(20)]],
        [10_000_000, [gold(100_000), diamonds(50)]],
      ],
    ),
  },
  {
    type: 111,
    name: ['每日捕鱼', '每日捕魚', 'Daily Catch'],
    lasts: 'day',
    stages: counting(
      TaskType.goldWon,
      ['今日捕鱼获得{0}金币', '今日捕魚獲得{0}金幣', 'Win {0} Gold today'],
      [
        [100_000, [gold(3000)]],
        [500_000, [gold(8000), [ITEM.freeze, 1]]],
        [2_000_000, [gold(20_000), diamonds(10)]],
      ],
    ),
  },
  {
    type: 112,
    name: ['每周充值', '每週儲值', 'Weekly Top-up'],
    lasts: 'week',
    stages: counting(
      TaskType.paid,
      ['累计充值{0}元', '累計儲值{0}元', 'Spend ¥{0} in total'],
      [
        [30, [gold(50_000), [ITEM.lamp, 2]]],
        [100, [gold(150_000), diamonds(100)]],
        [500, [gold(800_000), diamonds(300), [ITEM.goldWarhead, 2]]],
      ],
    ),
  },
  {
    type: 113,
    name: ['每日充值', '每日儲值', 'Daily Top-up'],
    lasts: 'day',
    stages: counting(
      TaskType.paid,
      ['今日充值{0}元', '今日儲值{0}元', 'Spend ¥{0} today'],
      [
        [6, [gold(10_000), [ITEM.lock, 2]]],
        [50, [gold(60_000), diamonds(30)]],
        [200, [gold(250_000), diamonds(100)]],
      ],
    ),
  },
];
