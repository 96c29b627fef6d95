// The table of tasks, and the lists made from it for the pages of the task window.
import { LISTS, listOf, TaskType } from '#core/base/tasks';

export interface TaskConfRow {
  id: string;
  tasktype: number;
  groups: number;
  /** Ids of the fish, skills or tasks that count, joined by ","; "0" means any. */
  target: string;
  /** How many of them the task takes. */
  number: number;
  name: string;
  describes: string;
  /** The reward: item and count joined by ",", and the pairs by ";". */
  awards: string;
  point: number;
  quality: number;
  /** The cannon that the player has to unlock before he can take the reward. */
  unlocks: number;
  grouporder: number;
  /** 1: the task is listed. */
  open: number;
  /** The progress and the status, as the server last reported them. */
  curVal?: number;
  status?: number;
}

type TaskList = Exclude<keyof typeof NewTaskConf, 'data'>;

export const NewTaskConf = {
  /** All tasks by id, in the order of the table. */
  data: {} as Record<string, TaskConfRow>,
  /** The chests for points of the day, the cheapest first. */
  dynamicConfig: [] as TaskConfRow[],
  dailyTaskInfos: [] as TaskConfRow[],
  /** The chests for points from growth tasks. */
  growupTaskInfosDynamic: [] as TaskConfRow[],
  /** The groups of growth tasks, a row for each. */
  growupTaskInfosTotal: [] as TaskConfRow[],
  growupTaskInfosUnderway: [] as TaskConfRow[],
};

/** The name here of the list that a task belongs to, if the window shows it. */
function nameOfList(id: string, { tasktype, groups }: TaskConfRow): TaskList | undefined {
  switch (listOf(id)) {
    case LISTS.daily:
      return tasktype === TaskType.dayChest ? 'dynamicConfig' : 'dailyTaskInfos';
    case LISTS.growth:
      if (tasktype === TaskType.growthChest) return 'growupTaskInfosDynamic';
      return tasktype === TaskType.tasksDone && groups === 0 ? 'growupTaskInfosTotal' : 'growupTaskInfosUnderway';
    default:
      return undefined;
  }
}

/** Replaces the table and all lists. */
export function setTasks(data: Record<string, TaskConfRow>) {
  for (const name of Object.keys(NewTaskConf)) if (name !== 'data') NewTaskConf[name as TaskList] = [];
  NewTaskConf.data = data;
  for (const [id, row] of Object.entries(data)) {
    const list = nameOfList(id, row);
    if (list) NewTaskConf[list].push(row);
  }
  NewTaskConf.dynamicConfig.sort((a, b) => a.number - b.number);
}
