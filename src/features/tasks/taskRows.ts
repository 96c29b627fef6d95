// Reads the progress that the server reports into the rows of the task table, and sorts them.
import { getWan } from '#core/base/amounts';
import { Status } from '#core/base/status';
import { LOCKED } from '#core/base/tasks';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { clamp } from '#engine/geometry';
import type { TaskConfRow } from './NewTaskConf';

export type TaskReport = Answer<ClientCmd.WEB_TASK_STATUS>;

/**
 * Writes the reported progress into the rows. Rows that are missing in the report keep what they had, or lose it with `forget`.
 */
export function takeReport(rows: readonly TaskConfRow[], { webTaskStatus }: TaskReport, forget = false) {
  for (const row of rows) {
    const state = webTaskStatus.find(({ taskId }) => taskId === row.id);
    if (state) Object.assign(row, { curVal: state.curVal, status: state.status });
    else if (forget) Object.assign(row, { curVal: undefined, status: undefined });
  }
}

export const isFinished = ({ status }: TaskConfRow) => status === Status.ready;

const ORDER = [Status.ready, Status.ahead, LOCKED, Status.claimed];
/** Without a status, a task stands among the first. */
const rankOf = ({ status = Status.ready }: TaskConfRow) => Math.max(0, ORDER.indexOf(status));

/** First the tasks that can be claimed, then the others, and in the end those that are done. */
export const byStatus = (rows: readonly TaskConfRow[]) => rows.toSorted((a, b) => rankOf(a) - rankOf(b));

/** How much of a task is done, from 0 to 1. */
export const partOf = ({ curVal = 0, number }: TaskConfRow) => (number > 0 ? clamp(curVal / number, 0, 1) : 0);

export const progressText = ({ curVal = 0, number }: TaskConfRow) =>
  `(${getWan(clamp(curVal, 0, number))}/${getWan(number)})`;
