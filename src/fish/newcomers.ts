// Bosses that bring along what client and server have to know of them: each in the `species.ts` of its folder, and in no table.
import type { Look } from './looks';

export interface Species {
  readonly type: number;
  readonly look: Look;
  /** The multiple that it pays and its rank, in the rooms where it lives: "300-500: 2 3", "33: 2 3". */
  readonly pays: string;
  readonly rank: string;
}

const files = import.meta.glob('../table/bosses/*/species.ts', { eager: true, import: 'species' });

export const NEWCOMERS = Object.values(files) as readonly Species[];
