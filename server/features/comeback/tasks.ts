// What a returning player is asked to do, and the chests for doing it.

import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { ANY_SKILL, GOLDEN_FISH } from '../../tables/taskRow';
import type { FeatureTasks } from '../../tables/tasksOfFeatures';

const gold = [ITEM.gold, 50_000] as const;
const CHEST = '完成{0}个特权任务';

export const tasks = {
  own: {
    tasks: [
      ['HG_10001', '累计签到3天', TaskType.daysSigned, 3, [gold]],
      ['HG_10002', '捕获500条鱼', TaskType.fishCaught, 500, [gold, [ITEM.lock, 5]]],
      ['HG_10003', '捕获20条黄金鱼', TaskType.fishCaught, 20, [gold, [ITEM.lamp, 2]], GOLDEN_FISH],
      ['HG_10004', '累计在线3小时', TaskType.hoursOnline, 3, [[ITEM.diamond, 50]]],
      ['HG_10005', '使用20次技能', TaskType.skillsUsed, 20, [[ITEM.diamond, 30]], ANY_SKILL],
    ],
    chests: [
      ['HG_10006', CHEST, 2, [[ITEM.bronzeWarhead, 1]]],
      ['HG_10007', CHEST, 4, [[ITEM.silverWarhead, 1]]],
      ['HG_10008', CHEST, 5, [[ITEM.goldWarhead, 1]]],
    ],
  },
  words: [[CHEST, '完成{0}個特權任務', 'Complete {0} special task(s)']],
} satisfies FeatureTasks;
