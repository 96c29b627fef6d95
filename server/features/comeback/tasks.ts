// What a returning player is asked to do, and the chests for doing it.

import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { ANY_SKILL, GOLDEN_FISH } from '../../tables/taskRow';
import type { FeatureTasks } from '../../tables/tasksOfFeatures';

/**
 * Five tasks and three chests as plain data. A task row holds its id, its text in three languages,
 * what is counted, the target that fills `{0}`, the rewards and, for some, a last value that
 * narrows the count. Every id begins with the `HG` that taskList.ts hands to `rewardsLeft`, so a
 * new row needs that prefix too.
 */
const gold = [ITEM.gold, 50_000] as const;
const CHEST = ['完成{0}个特权任务', '完成{0}個特權任務', 'Complete {0} special task(s)'] as const;

/**
 * The chests ask for 2, 4 and 5 finished tasks. As there are five tasks, the last chest needs all
 * of them, and removing a task would put it out of reach.
 */
export const tasks = {
  own: {
    tasks: [
      ['HG_10001', ['累计签到{0}天', '累計簽到{0}天', 'Check in on {0} day(s)'], TaskType.daysSigned, 3, [gold]],
      ['HG_10002', ['捕获{0}条鱼', '捕獲{0}條魚', 'Catch {0} fish'], TaskType.fishCaught, 500, [gold, [ITEM.lock, 5]]],
      [
        'HG_10003',
        ['捕获{0}条黄金鱼', '捕獲{0}條黃金魚', 'Catch {0} golden fish'],
        TaskType.fishCaught,
        20,
        [gold, [ITEM.lamp, 2]],
        GOLDEN_FISH,
      ],
      [
        'HG_10004',
        ['累计在线{0}小时', '累計上線{0}小時', 'Play for {0} hour(s)'],
        TaskType.hoursOnline,
        3,
        [[ITEM.diamond, 50]],
      ],
      [
        'HG_10005',
        ['使用{0}次技能', '使用{0}次技能', 'Use {0} skill(s)'],
        TaskType.skillsUsed,
        20,
        [[ITEM.diamond, 30]],
        ANY_SKILL,
      ],
    ],
    chests: [
      ['HG_10006', CHEST, 2, [[ITEM.bronzeWarhead, 1]]],
      ['HG_10007', CHEST, 4, [[ITEM.silverWarhead, 1]]],
      ['HG_10008', CHEST, 5, [[ITEM.goldWarhead, 1]]],
    ],
  },
} satisfies FeatureTasks;
