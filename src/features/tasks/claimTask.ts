// Claims the reward of a task, and shows it even if the player has closed the task window meanwhile.
import { notices } from '#core/base/notices';
import { LISTS, listOf, TaskType } from '#core/base/tasks';
import { ask } from '#core/net/requests';
import { MySdk } from '#core/phone/MySdk';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { ConnectionManager } from '#core/session/ConnectionManager';
import type { TaskConfRow } from './NewTaskConf';

/** The names under which the statistics count rewards, by the task's list. They leave out the chests of the day. */
const COUNTED_AS: Readonly<Record<string, string>> = {
  [LISTS.daily]: 'mission_complete_Daily_Mission',
  [LISTS.growth]: 'mission_complete_Main_Mission',
};

/**
 * True when the player has got the reward; `next` follows when he has closed it. False if the server refuses; he has been told
 * why then.
 */
export async function claimTask({ id: taskId, tasktype }: TaskConfRow, next: () => void) {
  const event = COUNTED_AS[listOf(taskId)];
  if (event && tasktype !== TaskType.dayChest) MySdk.ins.reportData(event, 'mission_id_collected', taskId);
  // at a table, the balances show the reward at once, and not only after the pop-up
  const done = ({ rewards }: Answer<ClientCmd.WEB_TASK_REWARDS>) =>
    popCongratulationsLayer(rewards, next, { released: ConnectionManager.instance.isInGame });
  return !!(await notices.patient(ask(ClientCmd.WEB_TASK_REWARDS, { taskId }, { done })));
}
