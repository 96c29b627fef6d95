// The table of tasks, and the lists made from it for the pages of the task window.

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

const ACTIVITY_CHEST = 16;
const GROWTH_CHEST = 21;
const GROUP_TOTAL = 13;

/** Which list a task belongs to, by the first two letters of its id. */
function listOf(id: string, { tasktype, groups }: TaskConfRow): TaskList | undefined {
  switch (id.slice(0, 2)) {
    case 'MR':
      return tasktype === ACTIVITY_CHEST ? 'dynamicConfig' : 'dailyTaskInfos';
    case 'CZ':
      if (tasktype === GROWTH_CHEST) return 'growupTaskInfosDynamic';
      return tasktype === GROUP_TOTAL && groups === 0 ? 'growupTaskInfosTotal' : 'growupTaskInfosUnderway';
    default:
      return undefined;
  }
}

/** Replaces the table and all lists. */
export function setTasks(data: Record<string, TaskConfRow>) {
  for (const name of Object.keys(NewTaskConf)) if (name !== 'data') NewTaskConf[name as TaskList] = [];
  NewTaskConf.data = data;
  for (const [id, row] of Object.entries(data)) {
    const list = listOf(id, row);
    if (list) NewTaskConf[list].push(row);
  }
  NewTaskConf.dynamicConfig.sort((a, b) => a.number - b.number);
}
