// For tests that all bosses share: since a boss can be deleted from the project, they only use those that exist.
import { isKnown } from '#core/fish/looks';

/** The rows of a table of tests whose fish exists; `column` is where its type stands. */
export const living = <const Row extends readonly unknown[]>(rows: readonly Row[], column = 1) =>
  rows.filter((row) => isKnown(row[column] as number));
