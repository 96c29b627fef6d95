// Features that can be taken out bring their tasks with them, in the `tasks.ts` of their folder. Players' progress is kept by the
// tasks' numbers, so each stands there with its own, and all others keep theirs when it is gone.
import type { TaskType } from '#core/base/tasks';
import { joined } from '#engine/twins';
import type { Words } from '../core/translate';
import type { Items } from './amounts';
import type { DailyTask } from './dailyTasks';
import type { Chain } from './growthTasks';

/** `{0}` in the text is the number. */
type Own = readonly [id: string, text: Words, type: TaskType, number: number, awards: Items, target?: string];
/** The same with the number of tasks that open it. */
type Chest = readonly [id: string, text: Words, tasks: number, awards: Items];

export interface FeatureTasks {
  /** By their numbers. */
  readonly daily?: Readonly<Record<number, DailyTask>>;
  readonly growth?: Readonly<Record<number, Chain>>;
  /** A list of its own, beside those of the day and of growing up: its `taskLists` say who has it, and since when. */
  readonly own?: { readonly tasks: readonly Own[]; readonly chests: readonly Chest[] };
}

type Numbered<Kind extends 'daily' | 'growth'> = NonNullable<FeatureTasks[Kind]>;

const files = import.meta.glob('../features/*/tasks.ts', { eager: true }) as Record<string, { tasks: FeatureTasks }>;
const all = Object.entries(files).map(([file, { tasks }]) => ({ file, ...tasks }));

/** A file's own tasks and those that features add to them. No two have the same number. */
export const withFeatures = <Kind extends 'daily' | 'growth'>(kind: Kind, file: string, own: Numbered<Kind>) =>
  joined(
    [[file, own], ...all.map((tasks) => [tasks.file, tasks[kind] ?? {}] as const)],
    (id) => `have the ${kind} task ${id}`,
  ) as Numbered<Kind>;

export const listsOfFeatures = all.flatMap(({ own = [] }) => own);
