// A row of the task table, as the client takes it, and what its rows have in common.
import { TaskType } from '#core/base/tasks';
import { isKnown } from '#core/fish/looks';
import { speciesWith } from '#core/fish/species';

export interface TaskRow {
  daytype: number;
  /** What counts. */
  tasktype: TaskType;
  icon: string;
  /** The chain of a growth task; among the daily ones 1 a task, 2 a chest. */
  groups: number;
  showtype: string;
  title: string;
  nexttask: string;
  describes: string;
  /** Points that it adds to the day's, or to the growth. */
  point: number;
  room: string;
  quality: number;
  /** Which fish, skills, stages, purchases or tasks count; "0" is any. */
  target: string;
  /** How much it takes. */
  number: number;
  awards: string;
  name: string;
  nexttype: number;
  id: string;
  /** The cannon that must be unlocked before the reward can be taken. */
  unlocks: number;
  grouporder: number;
  open: number;
}

// targets that several tasks share: skills by their ids, warheads by those of the skills that fire them
export const ANY_SKILL = '101,102,103,104,105';
export const ANY_WARHEAD = '106,107,108,109,110,111,112';
export const GOLDEN_FISH = Object.keys(speciesWith('isGolden')).join();

export const TASK: TaskRow = {
  daytype: 0,
  tasktype: TaskType.fishCaught,
  icon: '0',
  groups: 0,
  showtype: '0',
  title: '0',
  nexttask: '-1',
  describes: '0',
  point: 0,
  room: '0',
  quality: 0,
  target: '0',
  number: 0,
  awards: '0',
  name: '0',
  nexttype: -1,
  id: '',
  unlocks: 0,
  grouporder: 0,
  open: 1,
};

/** "CZ_10001" */
export const taskId = (list: string, number: number) => `${list}_${10_000 + number}`;

/** Whether any of the fish that it asks for is in the game: bosses can be taken out. */
export const isPossible = ({ tasktype, target }: TaskRow) =>
  tasktype !== TaskType.fishCaught || target === '0' || target.split(',').some(isKnown);
