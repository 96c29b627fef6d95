// Called when the server reports finished tasks: lights their red marks, and shows a banner.
import { ConstantVals } from '#core/base/ConstantVals';
import { LISTS, listOf } from '#core/base/tasks';
import { LoginManager } from '#core/player/LoginManager';
import { PlayerData } from '#core/player/PlayerData';
import { room, SCENE_ENTERED } from '#core/player/room';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { RedPointID } from '#core/proto/RedPointID';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import { NewTaskConf } from './NewTaskConf';

/** The red marks of tasks, by their lists. Features with a list of their own export theirs from `tasks.ts`. */
export type TaskMarks = Readonly<Record<string, RedPointID>>;

const files = import.meta.glob('../*/tasks.ts', { eager: true }) as Record<string, { taskMarks: TaskMarks }>;
const MARKS: TaskMarks = Object.assign(
  { [LISTS.daily]: RedPointID.RP_DAILY_TASK, [LISTS.growth]: RedPointID.RP_GROW_TASK },
  ...Object.values(files).map(({ taskMarks }) => taskMarks),
);

type QueryTaskStatus = Answer<ClientCmd.PUSH_TASK_REWARDS_STATUS>;

export function pushTaskRewardsStatus(message: QueryTaskStatus) {
  const tasks = message.webTaskStatus;
  if (!tasks.length) return;
  const lists = new Set(tasks.map(({ taskId }) => listOf(taskId)));
  for (const list of lists) {
    const id = MARKS[list];
    if (id) PlayerData.refreshRedPoint({ id, redpoint: { id, show: true } });
  }
  // open pages are drawn anew
  if (lists.has(LISTS.growth)) bus.emit(ConstantVals.REFRESH_GROWTHTASKS_BY_REDPOINT);
  if (lists.has(LISTS.daily)) bus.emit(ConstantVals.REFRESH_DAILYTASKS_BY_REDPOINT);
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
