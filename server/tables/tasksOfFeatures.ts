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

/** All rows by their numbers. Two under the same one stop the start: otherwise, one of them would vanish without a word. */
export function joined<Row>(...tables: readonly Readonly<Record<number, Row>>[]) {
  const all: Record<number, Row> = {};
  for (const [number, row] of tables.flatMap((table) => Object.entries(table))) {
    if (number in all) throw new Error(`Two tasks have the number ${number}`);
    all[Number(number)] = row;
  }
  return all;
}

const files = import.meta.glob('../features/*/tasks.ts', { eager: true }) as Record<string, { tasks: FeatureTasks }>;
const all = Object.values(files).map(({ tasks }) => tasks);

export const tasksOfFeatures = {
  daily: joined<DailyTask>(...all.map(({ daily = {} }) => daily)),
  growth: joined<Chain>(...all.map(({ growth = {} }) => growth)),
  comeback: all.flatMap(({ comeback = [] }) => comeback),
};
