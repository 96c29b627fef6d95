// The stages of the prize pool: each has six prizes, and opens when there is enough in the pool.
import { getJsonByFileName } from '../../../core/base/tables';

/** A prize of a stage. */
export interface DrawRow {
  /** From 1. */
  readonly stage: number;
  readonly awardId: number;
  readonly awardCount: number;
  /** The pool from which the stage is open. */
  readonly cost: number;
}

export type Stage = readonly DrawRow[];

/** All stages with their prizes, the plainest first; none when the table cannot be had. */
export async function getStages(): Promise<readonly Stage[]> {
  const stages: DrawRow[][] = [];
  for (const row of Object.values((await getJsonByFileName<Record<string, DrawRow>>('draw')) ?? {})) {
    (stages[row.stage - 1] ??= []).push(row);
  }
  return stages;
}

/** The pool from which a stage is open. */
export const costOf = (stage?: Stage) => stage?.[0]?.cost ?? 0;

/** The place of the best stage that a pool has reached, or -1. */
export const reachedBy = (value: number, stages: readonly Stage[]) =>
  stages.findLastIndex((stage) => value >= costOf(stage));
