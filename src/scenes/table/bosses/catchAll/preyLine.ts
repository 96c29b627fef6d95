import { fishName } from '../../sea/fishName';

/** What the great mouth has caught: the small fish inside it, and all of its kind. */
export const preyLine = (count: number, kind: number) => `${count} × ${fishName(kind)}`;
