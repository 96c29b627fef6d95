// Tasks of the day that count in a way of their own: each file of `server/tasks/` has one as its default.
import type { Deed, Deeds } from '../player';
import { teach } from '../translate';
import type { Items } from './ids';
import type { Words } from './words';

export interface OwnTask {
  readonly id: `MR_${string}`;
  readonly name: Words;
  readonly describes: Words;
  /** How much it takes. */
  readonly number: number;
  /** What it adds to the day's points. */
  readonly point: number;
  readonly awards: Items;
  /** By how much each deed brings it on. */
  readonly counts: { readonly [D in Deed]?: (detail: Deeds[D]) => number };
}

const files = import.meta.glob('../tasks/*.ts', { eager: true, import: 'default' });

export const OWN_TASKS = Object.values(files) as readonly OwnTask[];
teach(OWN_TASKS.flatMap(({ name, describes }) => [name, describes]));
