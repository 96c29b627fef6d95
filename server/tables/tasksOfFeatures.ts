// Features that can be taken out bring their tasks with them, in the `tasks.ts` of their folder. Players' progress is kept by the
// tasks' numbers, so each stands there with its own, and all others keep theirs when it is gone.
import type { DailyTask } from './dailyTasks';
import type { Chain } from './growthTasks';
import type { Plain } from './tasks';

export interface FeatureTasks {
  /** By their numbers. */
  readonly daily?: Readonly<Record<number, DailyTask>>;
  readonly growth?: Readonly<Record<number, Chain>>;
  /** Of the returning player. */
  readonly comeback?: readonly Plain[];
}

const files = import.meta.glob('../features/*/tasks.ts', { eager: true }) as Record<string, { tasks: FeatureTasks }>;
const all = Object.values(files).map(({ tasks }) => tasks);

export const tasksOfFeatures = {
  daily: Object.assign({}, ...all.map(({ daily }) => daily)) as Record<number, DailyTask>,
  growth: Object.assign({}, ...all.map(({ growth }) => growth)) as Record<number, Chain>,
  comeback: all.flatMap(({ comeback = [] }) => comeback),
};
