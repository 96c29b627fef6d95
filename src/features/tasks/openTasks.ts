// Opens the task window, from anywhere in the game.
import { ask } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { TasksToShow } from './NewTaskLayer';

/** A growth task that a banner has told of: the window begins with it the next time that it opens. */
let jumpTaskId = '';

export function keepTask(taskId: string) {
  jumpTaskId = taskId;
}

/** Opens the page with the tasks of the day, or after a banner the growth tasks. */
export const openTasks = () => void PopLayerManager.popView(ViewConstantVals.newTaskLayer, loadTasks());

async function loadTasks(): Promise<TasksToShow | null> {
  const taskId = jumpTaskId;
  const isGrowth = PlayerData.checkTaskGroupOpen() && (!!taskId || !PlayerData.checkTaskDailyOpen());
  const tabs = (await ask(ClientCmd.WEB_TASK_LIST))?.queryTask;
  const moduleId = tabs?.[isGrowth ? 1 : 0]?.moduleId;
  const report = moduleId && (await ask(ClientCmd.WEB_TASK_STATUS, { moduleId }));
  if (!tabs || !report) return null;
  jumpTaskId = '';
  return { tabs, report, isGrowth, taskId };
}
