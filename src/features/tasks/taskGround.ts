// The ground of a row by the state of its task: those that can be claimed stand out, those that are done are pale.
import { Status } from '#core/base/status';
import { rowFace } from '#ui/surfaces';

const GROUNDS = { [Status.ready]: 'ready', [Status.claimed]: 'done' } as const;

export const groundOf = (status: Status | undefined, height: number) =>
  rowFace(GROUNDS[status as keyof typeof GROUNDS] ?? 'open', height);
