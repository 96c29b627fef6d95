// The way to the task window, from wherever in the game.
import { ask } from '../net/requests';
import { PopLayerManger } from '../popups/PopLayerManger';
import { ViewConstantVals } from '../popups/ViewConstantVals';
import { ClientCmd } from '../proto/ClientCmd';

const [DAILY, GROWTH] = [0, 1];

/** Opens the tasks of the day, or the growth tasks at the one that a banner has told of. */
export const openTasks = (taskId = '') =>
  void PopLayerManger.popView(ViewConstantVals.newTaskLayer, loadTasks(taskId && GROWTH, taskId));

async function loadTasks(page: number | '', taskId: string) {
  const taskList = await ask(ClientCmd.WEB_TASK_LIST);
  const module = taskList?.queryTask[page || DAILY];
  const status = module && (await ask(ClientCmd.WEB_TASK_STATUS, { moduleId: module.moduleId }));
  return status ? [taskList, status, ...(taskId ? [true, taskId] : [])] : null;
}
