// Opens the task window, from anywhere in the game.
import { ask } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { TasksToShow } from './NewTaskLayer';

/** Opens the page with the tasks of the day; or if an id is given, the growth tasks, beginning with that one. */
export const openTasks = (taskId = '') =>
  void PopLayerManager.popView(ViewConstantVals.newTaskLayer, loadTasks(taskId));

async function loadTasks(taskId: string): Promise<TasksToShow | null> {
  const isGrowth = PlayerData.checkTaskGroupOpen() && (!!taskId || !PlayerData.checkTaskDailyOpen());
  const tabs = (await ask(ClientCmd.WEB_TASK_LIST))?.queryTask;
  const moduleId = tabs?.[isGrowth ? 1 : 0]?.moduleId;
  const report = moduleId && (await ask(ClientCmd.WEB_TASK_STATUS, { moduleId }));
  return tabs && report ? { tabs, report, isGrowth, taskId } : null;
}
