// The activities of the board: each lasts a day or a week, begins anew after that, and pays stage by stage.
import { RedPointID } from '../../src/proto/RedPointID';
import { GOLDEN_FISH } from './dailyTasks';
import { ITEM, type Items } from './ids';
import { TaskType } from './taskRow';

/**
 * One step of a campaign: what is counted, how much of it is needed and what is paid for it. It
 * carries no number of its own, so only its place in the list tells it from the other stages.
 */
interface Stage {
  /**
   * The goal's number is written out here, with no placeholder to fill: 50万 goes with a goal of
   * 500_000. Whoever changes the one has to change the other.
   */
  readonly text: string;
  /**
   * Decides how the target is read: with `bigFish` the target "100" is a multiple, with
   * `fishCaught` it tells which fish.
   */
  readonly tasktype: TaskType;
  /** Which of them count; "0" is any. */
  readonly target: string;
  /**
   * Counted in the unit of the task type: fish, contests, gold won or yuan paid.
   */
  readonly goal: number;
  readonly items: Items;
}

export interface Campaign {
  /** Which page clients show it on. */
  readonly type: number;
  readonly name: string;
  readonly lasts: 'day' | 'week';
  readonly badge: RedPointID;
  /**
   * Within a run of the same task type the goals rise, as in 1, 5 and 15 contests.
   */
  readonly stages: readonly Stage[];
}

/**
 * `as const` keeps this a pair; without it the type would be an array of any length, which does
 * not fit `Items`.
 */
const gold = (count: number) => [ITEM.gold, count] as const;
const diamonds = (count: number) => [ITEM.diamond, count] as const;

type Goal = readonly [text: string, goal: number, items: Items];
/**
 * Gives all the goals of one call the same task type and target, in the order given. A campaign
 * that mixes types therefore joins several calls, as type 104 does: contests, contests, fish,
 * contests.
 */
const counting = (tasktype: TaskType, goals: readonly Goal[], target = '0') =>
  goals.map(([text, goal, items]): Stage => ({ text, tasktype, target, goal, items }));

/**
 * Each type and each badge stands here once. A target that is left out becomes "0", so the fish of
 * type 101 may be of any kind, while type 103 passes `GOLDEN_FISH`.
 */
export const CAMPAIGNS: readonly Campaign[] = [
  {
    type: 101,
    name: '满载而归',
    lasts: 'day',
    badge: RedPointID.RP_BUG_Activity,
    stages: counting(TaskType.fishCaught, [
      ['捕获100条鱼', 100, [gold(1000)]],
      ['捕获500条鱼', 500, [gold(2000), [ITEM.lock, 1]]],
      ['捕获1500条鱼', 1500, [gold(5000), [ITEM.freeze, 2]]],
    ]),
  },
  {
    type: 102,
    name: '大鱼猎手',
    lasts: 'week',
    badge: RedPointID.RP_GZH_Activity,
    stages: counting(
      TaskType.bigFish,
      [
        ['累计捕获5条100倍以上的鱼', 5, [gold(5000), [ITEM.lock, 2]]],
        ['累计捕获20条100倍以上的鱼', 20, [gold(20_000), [ITEM.rage, 2]]],
        ['累计捕获60条100倍以上的鱼', 60, [gold(50_000), diamonds(30)]],
      ],
      '100',
    ),
  },
  {
    type: 103,
    name: '黄金猎手',
    lasts: 'week',
    badge: RedPointID.RP_JSDR_Activity,
    stages: counting(
      TaskType.fishCaught,
      [
        ['捕获10条黄金鱼', 10, [gold(10_000), [ITEM.lock, 2]]],
        ['捕获30条黄金鱼', 30, [gold(30_000), [ITEM.lamp, 2]]],
        ['捕获80条黄金鱼', 80, [gold(60_000), diamonds(30)]],
        ['捕获150条黄金鱼', 150, [gold(100_000), diamonds(50), [ITEM.silverWarhead, 1]]],
      ],
      GOLDEN_FISH,
    ),
  },
  {
    type: 104,
    name: '赛场高手',
    lasts: 'week',
    badge: RedPointID.RP_SLBX_Activity,
    // clients lead to the contest from all but the third stage, which is played at any table
    stages: [
      ...counting(TaskType.contests, [
        ['完成1场大奖赛', 1, [gold(5000), [ITEM.rage, 1]]],
        ['完成5场大奖赛', 5, [gold(20_000), diamonds(20)]],
      ]),
      ...counting(TaskType.fishCaught, [['捕获1000条鱼', 1000, [gold(20_000), [ITEM.freeze, 3]]]]),
      ...counting(TaskType.contests, [['完成15场大奖赛', 15, [gold(60_000), diamonds(50)]]]),
    ],
  },
  {
    type: 110,
    name: '每周捕鱼',
    lasts: 'week',
    badge: RedPointID.RP_ACT_SETDAY_SCORE,
    stages: counting(TaskType.goldWon, [
      ['捕鱼获得50万金币', 500_000, [gold(10_000), [ITEM.lock, 3]]],
      ['捕鱼获得200万金币', 2_000_000, [gold(30_000), diamonds(20)]],
      ['捕鱼获得1000万金币', 10_000_000, [gold(100_000), diamonds(50)]],
    ]),
  },
  {
    type: 111,
    name: '每日捕鱼',
    lasts: 'day',
    badge: RedPointID.RP_ACT_DAILY_SCORE,
    stages: counting(TaskType.goldWon, [
      ['今日捕鱼获得10万金币', 100_000, [gold(3000)]],
      ['今日捕鱼获得50万金币', 500_000, [gold(8000), [ITEM.freeze, 1]]],
      ['今日捕鱼获得200万金币', 2_000_000, [gold(20_000), diamonds(10)]],
    ]),
  },
  {
    type: 112,
    name: '每周充值',
    lasts: 'week',
    badge: RedPointID.RP_ACT_SETDAY_RECHARGE,
    stages: counting(TaskType.paid, [
      ['累计充值30元', 30, [gold(50_000), [ITEM.lamp, 2]]],
      ['累计充值100元', 100, [gold(150_000), diamonds(100)]],
      ['累计充值500元', 500, [gold(800_000), diamonds(300), [ITEM.goldWarhead, 2]]],
    ]),
  },
  {
    type: 113,
    name: '每日充值',
    lasts: 'day',
    badge: RedPointID.RP_ACT_DAILY_RECHARGE,
    stages: counting(TaskType.paid, [
      ['今日充值6元', 6, [gold(10_000), [ITEM.lock, 2]]],
      ['今日充值50元', 50, [gold(60_000), diamonds(30)]],
      ['今日充值200元', 200, [gold(250_000), diamonds(100)]],
    ]),
  },
];
