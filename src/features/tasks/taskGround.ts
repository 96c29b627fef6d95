// The ground of a row by the state of its task: those that can be claimed stand out, those that are done are pale.
import { TaskStatus } from '#core/base/tasks';
import { rowFace } from '#ui/surfaces';

const GROUNDS = { [TaskStatus.finished]: 'ready', [TaskStatus.received]: 'done' } as const;

export const groundOf = (status: TaskStatus | undefined, height: number) =>
  rowFace(GROUNDS[status as keyof typeof GROUNDS] ?? 'open', height);
