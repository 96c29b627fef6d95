// Called when the server reports finished tasks: lights their red marks, and shows a banner.
import { ConstantVals } from '#core/base/ConstantVals';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room, SCENE_ENTERED } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { bus, type EventName } from '#engine/events';
import { stage } from '#engine/stage';
import { NewTaskConf } from './NewTaskConf';

/** By the first letters of a task's id: its red mark, and the event that has open pages drawn anew. */
const TASK_MARKS: Record<string, { mark: RedPointID; event?: EventName }> = {
  MR: { mark: RedPointID.RP_DAILY_TASK, event: ConstantVals.REFRESH_DAILYTASKS_BY_REDPOINT },
  CZ: { mark: RedPointID.RP_GROW_TASK, event: ConstantVals.REFRESH_GROWTHTASKS_BY_REDPOINT },
  HG: { mark: RedPointID.RP_OLDPLAYER_PRITASK },
};

type QueryTaskStatus = Answer<ClientCmd.PUSH_TASK_REWARDS_STATUS>;

export function pushTaskRewardsStatus(message: QueryTaskStatus) {
  const tasks = message.webTaskStatus;
  if (!tasks.length) return;
  const kinds = new Set(tasks.map(({ taskId }) => taskId.slice(0, 2)));
  for (const kind of kinds) {
    const id = TASK_MARKS[kind]?.mark;
    if (id) PlayerData.refreshRedPoint({ id, redpoint: { id, show: true } });
  }
  for (const kind of ['CZ', 'MR']) if (kinds.has(kind)) bus.emit(TASK_MARKS[kind]!.event!);
  bus.emit(ConstantVals.CLIENT_CANCEL_RED);

  if (!PlayerData.checkTaskGroupOpen() || room.checkEnergyGame()) return;
  if (tasks.some(({ taskId }) => LoginManager.pushTaskIds.has(taskId))) return; // each task is announced only once
  if (room.isExchangingScene) {
    bus.once(SCENE_ENTERED, () => pushTaskRewardsStatus(message));
    return;
  }
  if (LoginManager.isGrowthTasksGameExists || stage.sceneName === 'Load') return;
  if (PopLayerManager.isPopLayerExists(ViewConstantVals.newTaskLayer)) return;
  void announce(tasks);
}

/** Shows the banner, if there are growth tasks among them. */
async function announce(tasks: QueryTaskStatus['webTaskStatus']) {
  const finished = tasks.flatMap(({ taskId, curVal, status }) => {
    const row = NewTaskConf.growupTaskInfosUnderway.find(({ id }) => id === taskId);
    if (!row) return [];
    LoginManager.pushTaskIds.add(taskId);
    return [Object.assign(row, { curVal, status })];
  });
  if (!finished.length) return;
  LoginManager.isGrowthTasksGameExists = true;
  await PopLayerManager.showGrowthTasksGame(finished.slice(0, 1));
  // if the banner couldn't be loaded, the next one may come
  LoginManager.isGrowthTasksGameExists = !!PopLayerManager.isGrowthTasksGameExists();
}
