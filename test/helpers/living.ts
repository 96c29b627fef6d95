// Bosses can be taken out of the game: tests of what they share go through those that are there.
import { isKnown } from '../../src/core/fish/looks';

/** Rows of a table of tests whose fish, named in that column, is in the game. */
export const living = <const Row extends readonly unknown[]>(rows: readonly Row[], column = 1) =>
  rows.filter((row) => isKnown(row[column] as number));
