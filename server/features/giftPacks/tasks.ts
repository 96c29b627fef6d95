// The tasks that ask for daily packs.

import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import type { FeatureTasks } from '../../tables/tasksOfFeatures';
import { DAILY_PACKS } from './goods';

/**
 * Holds one table of daily tasks and one of growth tasks, as plain data. Those that count
 * purchases take their target from DAILY_PACKS, so a pack added there joins it by itself. The ids
 * are joined by commas: MR_01,MR_02,MR_03,MR_04.
 */
const ANY_DAILY_PACK = DAILY_PACKS.map(({ id }) => id).join();

/**
 * The daily tasks have one goal each in `number`, the growth task a rising row in `numbers`, from
 * 1 to 30.
 */
export const tasks = {
  daily: {
    2: {
      name: ['天天有礼', '天天有禮', 'A Gift a Day'],
      text: ['领取{0}次每日免费礼包', '領取{0}次每日免費禮包', 'Claim {0} free daily gift(s)'],
      counts: TaskType.freeGifts,
      number: 2,
      point: 10,
      awards: [[ITEM.diamond, 5]],
    },
    4: {
      name: ['礼包控', '禮包控', 'Pack Lover'],
      text: ['购买任意一个每日礼包', '購買任意一個每日禮包', 'Buy any daily pack'],
      counts: TaskType.packsBought,
      number: 1,
      point: 30,
      awards: [
        [ITEM.gold, 5000],
        [ITEM.lock, 1],
      ],
      target: ANY_DAILY_PACK,
    },
  },
  growth: {
    13: {
      first: 111,
      name: ['礼包达人', '禮包達人', 'Pack Collector'],
      counts: TaskType.packsBought,
      numbers: [1, 3, 5, 7, 9, 12, 15, 20, 25, 30],
      target: ANY_DAILY_PACK,
      text: ['累计购买{0}次每日礼包', '累計購買{0}次每日禮包', 'Buy {0} daily pack(s)'],
      bonus: ITEM.blueCrystal,
    },
  },
} satisfies FeatureTasks;
