// The tasks whose progress the server keeps, and the lists that the task pages show.

export interface TaskConfRow {
  id: string;
  tasktype: number;
  groups: number;
  /** Which fish, skills, tasks … count, joined by ","; "0" is any. */
  target: string;
  /** How much it takes. */
  number: number;
  name: string;
  describes: string;
  /** Item id and count, joined by ",", the pairs by ";". */
  awards: string;
  point: number;
  quality: number;
  /** The cannon that must be unlocked before the reward can be taken. */
  unlocks: number;
  grouporder: number;
  /** 1: the task is listed. */
  open: number;
  /** Both as the server last told them. */
  curVal?: number;
  status?: number;
}

type TaskList = Exclude<keyof typeof NewTaskConf, 'data'>;

export const NewTaskConf = {
  /** By id, in the order of the table. */
  data: {} as Record<string, TaskConfRow>,
  /** Chests of the day, the cheapest first. */
  dynamicConfig: [] as TaskConfRow[],
  dailyTaskInfos: [] as TaskConfRow[],
  /** Chests for points of growth. */
  growupTaskInfosDynamic: [] as TaskConfRow[],
  /** One row a group of growth tasks. */
  growupTaskInfosTotal: [] as TaskConfRow[],
  growupTaskInfosUnderway: [] as TaskConfRow[],
  comebackTaskInfos: [] as TaskConfRow[],
};

const ACTIVITY_CHEST = 16;
const GROWTH_CHEST = 21;
const GROUP_TOTAL = 13;

/** Tells by the first two letters of its id which list a task belongs to. */
function listOf(id: string, { tasktype, groups }: TaskConfRow): TaskList | undefined {
  switch (id.slice(0, 2)) {
    case 'MR':
      return tasktype === ACTIVITY_CHEST ? 'dynamicConfig' : 'dailyTaskInfos';
    case 'HG':
      return 'comebackTaskInfos';
    case 'CZ':
      if (tasktype === GROWTH_CHEST) return 'growupTaskInfosDynamic';
      return tasktype === GROUP_TOTAL && groups === 0 ? 'growupTaskInfosTotal' : 'growupTaskInfosUnderway';
    default:
      return undefined;
  }
}

/** Replaces the table and all its lists. */
export function setTasks(data: Record<string, TaskConfRow>) {
  for (const name of Object.keys(NewTaskConf)) if (name !== 'data') NewTaskConf[name as TaskList] = [];
  NewTaskConf.data = data;
  for (const [id, row] of Object.entries(data)) {
    const list = listOf(id, row);
    if (list) NewTaskConf[list].push(row);
  }
  NewTaskConf.dynamicConfig.sort((a, b) => a.number - b.number);
}
