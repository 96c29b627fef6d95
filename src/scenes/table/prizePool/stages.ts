// The stages of the prize pool. Each has six prizes, and opens when enough gold is in the pool.
import { getJsonByFileName } from '#core/base/tables';

/** One prize of a stage. */
export interface DrawRow {
  /** Number of the stage, from 1. */
  readonly stage: number;
  readonly awardId: number;
  readonly awardCount: number;
  /** Gold that the pool needs for this stage. */
  readonly cost: number;
}

export type Stage = readonly DrawRow[];

/** All stages with their prizes, from the lowest on. Empty if the table can't be loaded. */
export async function getStages(): Promise<readonly Stage[]> {
  const stages: DrawRow[][] = [];
  for (const row of Object.values((await getJsonByFileName<Record<string, DrawRow>>('draw')) ?? {})) {
    (stages[row.stage - 1] ??= []).push(row);
  }
  return stages;
}

/** Gold that the pool needs for a stage. */
export const costOf = (stage?: Stage) => stage?.[0]?.cost ?? 0;

/** Index of the highest stage that a pool has reached, or -1. */
export const reachedBy = (value: number, stages: readonly Stage[]) =>
  stages.findLastIndex((stage) => value >= costOf(stage));
