// How the deeds of players count for tasks. Each kind of task counts one kind of deed, and some only those that fit their target.

import { TaskType } from '#core/base/tasks';
import { ITEM } from '#core/items/ids';
import { GameTypeId } from '#core/player/room';
import { coinOf } from '../tables/rooms';
import type { TaskRow } from '../tables/taskRow';
import { TASKS } from '../tables/tasks';
import type { Deed, Deeds, Player } from './player';

/** Counts by the key that `counterOf` gives. Tasks that count the same thing share one. */
export type Counts = Record<string, number>;

export interface Progress {
  counts: Counts;
  /** Tasks and chests whose reward has been taken. */
  taken: string[];
}

/** How far a player has come in a list of tasks; undefined while he doesn't have them. */
export type ProgressOf = (player: Player) => Progress | undefined;

type Counter = Pick<TaskRow, 'tasktype' | 'target'>;

export const counterOf = ({ tasktype, target }: Counter) => `${tasktype}/${target}`;

interface Step {
  readonly kind: TaskType;
  readonly by?: number;
  /** Which fish, skill or stage it was. A task's target names those that count. */
  readonly what?: string | number;
}

const STEPS: { readonly [D in Deed]?: (detail: Deeds[D]) => readonly Step[] } = {
  caught: ({ room, fishType, multiple, score }) => [
    { kind: TaskType.fishCaught, what: fishType },
    { kind: TaskType.goldWon, by: coinOf(room) === ITEM.gold ? score : 0 },
    { kind: TaskType.bigFish, what: multiple },
    { kind: TaskType.bestCatch, by: multiple },
  ],
  usedSkill: ({ skill }) => [{ kind: TaskType.skillsUsed, what: skill }],
  paid: ({ yuan, product }) => [
    { kind: TaskType.paid, by: yuan },
    { kind: TaskType.packsBought, what: product },
  ],
  spent: ({ item, count }) => [{ kind: TaskType.diamondsSpent, by: count, what: item }],
  signedIn: () => [{ kind: TaskType.daysSigned }],
  tookFreeGift: () => [{ kind: TaskType.freeGifts }],
  drewLottery: ({ stage }) => [{ kind: TaskType.draws, what: stage }],
  // tasks speak of the big-award contest only
  finishedContest: ({ room, score }) =>
    room === GameTypeId.bigAwardArena ? [{ kind: TaskType.contests }, { kind: TaskType.contestScore, by: score }] : [],
  finishedTask: ({ taskId }) => [{ kind: TaskType.tasksDone, what: taskId }],
};

/** For these, the best result counts; for all others, the sum. */
const BEST: ReadonlySet<TaskType> = new Set([TaskType.bestCatch, TaskType.contestScore]);

function fits({ tasktype, target }: Counter, what: Step['what']) {
  if (target === '0') return true;
  if (tasktype === TaskType.bigFish) return Number(what) >= Number(target);
  return target.split(',').includes(String(what));
}

/** Every counter that some task needs, once. */
const COUNTERS: readonly Counter[] = [...new Map(TASKS.map((row) => [counterOf(row), row])).values()];

/** The counters that a deed brings on, and by how much. */
export function stepsOf<D extends Deed>(deed: D, detail: Deeds[D], counters: readonly Counter[] = COUNTERS) {
  return (STEPS[deed]?.(detail) ?? []).flatMap(({ kind, by = 1, what }) =>
    counters
      .filter((counter) => counter.tasktype === kind && by !== 0 && fits(counter, what))
      .map((counter) => ({ counter, by })),
  );
}

export function count(counts: Counts, steps: ReturnType<typeof stepsOf>) {
  for (const { counter, by } of steps) {
    const key = counterOf(counter);
    const before = counts[key] ?? 0;
    counts[key] = BEST.has(counter.tasktype) ? Math.max(before, by) : Math.max(0, before + by);
  }
}
