// What both task pages do with the rows of the table: take in what the server reports, and put them in order.
import { getWan } from '../../core/base/amounts';
import type { ClientCmd } from '../../core/proto/ClientCmd';
import type { Answer } from '../../core/proto/messages';
import { clamp } from '../../engine/geometry';
import type { TaskConfRow } from './NewTaskConf';

export type TaskReport = Answer<ClientCmd.WEB_TASK_STATUS>;

export enum TaskStatus {
  received = -1,
  unfinished,
  finished,
  /** Finished, but the reward waits for a better cannon. */
  locked,
}

/** The rows take over their progress. Those that the report does not name keep what they had, or forget it. */
export function takeReport(rows: readonly TaskConfRow[], { webTaskStatus }: TaskReport, forget = false) {
  const reported = new Map(webTaskStatus.toReversed().map((state) => [state.taskId, state]));
  for (const row of rows) {
    const state = reported.get(row.id);
    if (state) Object.assign(row, { curVal: state.curVal, status: state.status });
    else if (forget) Object.assign(row, { curVal: undefined, status: undefined });
  }
}

export const isFinished = ({ status }: TaskConfRow) => status === TaskStatus.finished;

const ORDER = [TaskStatus.finished, TaskStatus.unfinished, TaskStatus.locked, TaskStatus.received];
const rankOf = ({ status = TaskStatus.finished }: TaskConfRow) => Math.max(0, ORDER.indexOf(status));

/** What can be claimed comes first, what is done last; otherwise they stay as they are. */
export const byStatus = (rows: readonly TaskConfRow[]) => rows.toSorted((a, b) => rankOf(a) - rankOf(b));

/** How far a task has come, from 0 to 1. */
export const partOf = ({ curVal = 0, number }: TaskConfRow) => (number > 0 ? clamp(curVal / number, 0, 1) : 0);

export const progressText = ({ curVal = 0, number }: TaskConfRow) =>
  `${getWan(clamp(curVal, 0, number))}/${getWan(number)}`;
