// Tables by one of their columns.
import { refuseTwins } from '#engine/twins';

/**
 * Rows as an object by one of their columns: the form in which clients read most tables. It holds nothing else, so a key
 * from outside finds a row or nothing. Two rows under one key are refused.
 */
export function keyed<R extends object, K extends keyof R>(rows: readonly R[], key: K): Readonly<Record<string, R>> {
  refuseTwins(
    rows.map((row) => [row, String(row[key])]),
    (id) => `have the ${String(key)} ${id}`,
  );
  return Object.assign(Object.create(null), Object.fromEntries(rows.map((row) => [String(row[key]), row])));
}
