// Features that can be taken out bring their tasks with them, in the `tasks.ts` of their folder. Players' progress is kept by the
// tasks' numbers, so each stands there with its own, and all others keep theirs when it is gone.
import { joined } from '#engine/twins';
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

type Numbered<Kind extends 'daily' | 'growth'> = NonNullable<FeatureTasks[Kind]>;

const files = import.meta.glob('../features/*/tasks.ts', { eager: true }) as Record<string, { tasks: FeatureTasks }>;
const all = Object.entries(files).map(([file, { tasks }]) => ({ file, ...tasks }));

/** Those that everybody has, which stand in the file of that name, and those of the features. No two have the same number. */
export const withFeatures = <Kind extends 'daily' | 'growth'>(kind: Kind, file: string, own: Numbered<Kind>) =>
  joined(
    [[file, own], ...all.map((tasks) => [tasks.file, tasks[kind] ?? {}] as const)],
    (id) => `have the ${kind} task ${id}`,
  ) as Numbered<Kind>;

export const comebackOfFeatures = all.flatMap(({ comeback = [] }) => comeback);
