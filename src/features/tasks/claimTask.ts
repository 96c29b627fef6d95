// Takes the reward of a task. It is shown wherever the player is by then, also when he has closed the window meanwhile.
import { notices } from '../../core/base/notices';
import { ask } from '../../core/net/requests';
import { MySdk } from '../../core/phone/MySdk';
import { popCongratulationsLayer } from '../../core/popups/popRewards';
import { ClientCmd } from '../../core/proto/ClientCmd';
import { ConnectionManager } from '../../core/session/ConnectionManager';

const COUNTED_AS = { MR: 'mission_complete_Daily_Mission', CZ: 'mission_complete_Main_Mission' } as const;

/** True once he has it; false when the server has refused, and he has read why. */
export async function claimTask(taskId: string) {
  const event = COUNTED_AS[taskId.slice(0, 2) as keyof typeof COUNTED_AS];
  if (event) MySdk.ins.reportData(event, 'mission_id_collected', taskId);
  const answer = await notices.patient(ask(ClientCmd.WEB_TASK_REWARDS, { taskId }));
  if (!answer) return false;
  // a table shows the new balance by itself
  const released = ConnectionManager.instance.isInGame;
  popCongratulationsLayer(answer.rewards, null, { released });
  return true;
}
