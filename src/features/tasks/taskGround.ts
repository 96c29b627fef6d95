// The ground of a task's row tells from afar what can be claimed, and what is done.
import { rowFace } from '../../ui/surfaces';
import { TaskStatus } from './taskRows';

const GROUNDS = { [TaskStatus.finished]: 'ready', [TaskStatus.received]: 'done' } as const;

export const groundOf = (status: TaskStatus | undefined, height: number) =>
  rowFace(GROUNDS[status as keyof typeof GROUNDS] ?? 'open', height);
