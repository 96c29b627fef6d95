// The tasks of a returning player: they count what he does from his return on, for as long as he is welcomed.

import type { Player } from '../../core/player';
import type { Progress, ProgressOf } from '../../core/taskCounts';
import { rewardsLeft } from '../tasks';
import { comebackEnds } from './comebackTime';

/** What the ids of his tasks begin with. */
export const TASKS = 'HG';

const fresh = (): Progress => ({ counts: {}, taken: [] });
const recordOf = (player: Player) => player.keep('comebackTasks', () => ({ ...fresh(), until: 0 }));

/** He has come back: they begin, from nothing. */
export const startTasks = (player: Player) =>
  void Object.assign(recordOf(player), fresh(), { until: comebackEnds(player) });

/** The rewards that he has not claimed when his time is over. */
export const taskRewardsLeft = (player: Player) => rewardsLeft(player, TASKS, recordOf(player));

export const progressOf: ProgressOf = (player) => {
  const record = recordOf(player);
  return record.until > player.now() ? record : undefined;
};
