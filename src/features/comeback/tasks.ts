// Red marks for the tasks of a returning player.
import { RedPointID } from '#core/proto/RedPointID';
import type { TaskMarks } from '../tasks/finishedTasks';

export const taskMarks: TaskMarks = { HG: RedPointID.RP_OLDPLAYER_PRITASK };
