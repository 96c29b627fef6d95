// Bosses and special fish, as client and server both know them. Each brings its record in the `species.ts` of its folder; the
// tables beside this file add what it says to their rows of ordinary fish. Who deletes the folder has taken it out of them all.
import { refuseTwins } from '../engine/twins';
import type { Look } from './looks';

export interface Species {
  readonly type: number;
  readonly look: Look;
  /**
   * The multiple that it pays, and its rank, in the rooms where it lives (`GameTypeId`): "300-500: 2 3", "33: 2 3". The higher
   * rank is drawn above the others and takes their bullets.
   */
  readonly pays: string;
  readonly rank: string;
  /** Along with ordinary fish, or only when something calls it; if not named, it takes its turn among the bosses of the room. */
  readonly comes?: 'along' | 'called';
  /** No banner goes before it: its entrance says who comes, or everybody knows. */
  readonly isUnannounced?: true;
  /** Seconds of a show before it swims. */
  readonly entrance?: number;
  /**
   * It wants the sea for itself: whoever was there before withdraws so many seconds after it has come into sight. Below 0,
   * that is before: a wave that brings its own sea takes one and a half.
   */
  readonly clears?: number;
  /** A bar counts how long it stays: it takes its leave while it can still be seen. */
  readonly isCounted?: true;
  /** What a tide does to it, if it does not sweep it away. */
  readonly tide?: 'hides' | 'stays';
  /** No ice holds it. */
  readonly isUnfrozen?: true;
  /** Layers that have to break first, and the least and the most that each of them pays. */
  readonly shield?: { readonly layers: number; readonly pays: readonly [number, number] };
  /** Its catcher wins shots in place of gold: what they bring depends on him, whatever number stands in `pays`. */
  readonly isPaidInShots?: true;
  /** What falls from it is an award for its catcher, and is told to the table by itself. */
  readonly isAwarded?: true;
  /** The fields of two wheels, whose numbers are multiplied for its prize. */
  readonly wheels?: readonly [multiples: readonly number[], factors: readonly number[]];
}

const files = import.meta.glob('../table/bosses/*/species.ts', { eager: true }) as Record<
  string,
  Readonly<Record<string, Species>>
>;

export const SPECIES = Object.values(files).flatMap((file) => Object.values(file));
refuseTwins(
  Object.entries(files).flatMap(([file, records]) => Object.values(records).map(({ type }) => [file, type] as const)),
  (type) => `are fish ${type}`,
);

/** By type, what the records say under that name; those that say nothing are left out. */
export const speciesWith = <Name extends keyof Species>(name: Name) =>
  Object.fromEntries(SPECIES.filter((one) => one[name] !== undefined).map((one) => [one.type, one[name]])) as Readonly<
    Record<number, NonNullable<Species[Name]>>
  >;
