// The tasks that ask for contests.

import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import type { FeatureTasks } from '../../tables/tasksOfFeatures';

/**
 * Pure data: two daily tasks and a growth task, keyed by number. `counts` says what is counted and
 * `number` is the goal that the text shows at {0}; the growth task has ten rising goals instead,
 * from 1 match to 1200 in total. Names and texts stand in simplified Chinese, traditional Chinese
 * and English, in that order.
 */
export const tasks = {
  daily: {
    14: {
      name: ['重在参与', '重在參與', 'Give It a Go'],
      text: ['完成{0}场大奖赛', '完成{0}場大獎賽', 'Play {0} Grand Prix match(es)'],
      counts: TaskType.contests,
      number: 1,
      point: 15,
      awards: [
        [ITEM.gold, 2000],
        [ITEM.rage, 1],
      ],
    },
    15: {
      name: ['赛场高手', '賽場高手', 'Contest Ace'],
      text: ['大奖赛单场积分超过{0}', '大獎賽單場積分超過{0}', 'Score over {0} in a Grand Prix match'],
      counts: TaskType.contestScore,
      number: 2800,
      point: 20,
      awards: [
        [ITEM.gold, 5000],
        [ITEM.lamp, 1],
      ],
    },
  },
  growth: {
    10: {
      first: 81,
      name: ['玩转比赛', '玩轉比賽', 'Born Contender'],
      counts: TaskType.contests,
      numbers: [1, 10, 50, 100, 200, 300, 500, 800, 1000, 1200],
      text: ['累计完成{0}场大奖赛', '累計完成{0}場大獎賽', 'Play {0} Grand Prix match(es)'],
      bonus: ITEM.redCrystal,
    },
  },
} satisfies FeatureTasks;
