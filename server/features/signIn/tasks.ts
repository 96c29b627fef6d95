// The tasks that ask for signing in.

import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import type { FeatureTasks } from '../../tables/tasksOfFeatures';

export const tasks = {
  daily: {
    1: {
      name: ['报到！', '報到！', 'Reporting for Duty!'],
      text: ['完成一次签到', '完成一次簽到', 'Check in'],
      counts: TaskType.daysSigned,
      number: 1,
      point: 5,
      awards: [[ITEM.gold, 500]],
    },
  },
  growth: {
    14: {
      first: 121,
      name: ['持之以恒', '持之以恆', 'Never Miss a Day'],
      counts: TaskType.daysSigned,
      numbers: [2, 7, 14, 30, 60, 80, 100, 120, 150, 300],
      text: ['累计签到{0}天', '累計簽到{0}天', 'Check in on {0} day(s)'],
      bonus: ITEM.greenCrystal,
      unlocks: { 6: 500 },
    },
    15: {
      first: 131,
      name: ['坚持不懈', '堅持不懈', 'On a Streak'],
      counts: TaskType.daysInRow,
      numbers: [3, 7, 9, 12, 15, 20, 25, 30],
      text: ['连续签到{0}天', '連續簽到{0}天', 'Check in {0} day(s) in a row'],
      bonus: ITEM.redCrystal,
      points: [20, 20, 20, 20, 20, 20, 20, 20],
      quality: [1, 2, 2, 3, 3, 3, 4, 4],
      unlocks: {},
      diamonds: [1, 2, 3, 4],
    },
  },
} satisfies FeatureTasks;
