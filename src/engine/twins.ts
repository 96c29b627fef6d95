// Tables that several files fill, and lists whose entries go by a number: two under one key would hide each other, without a
// word. That is refused when the game or the server starts.

/** A file, or a row that is shown as it is. */
type From = string | object;

const named = (from: From) => (typeof from === 'string' ? from : JSON.stringify(from));

/**
 * Fails if two have the same key, and says which; who has none is no twin. `claim` is what both do with it: "answer SIGN_IN",
 * "are fish 20".
 */
export function refuseTwins(
  all: Iterable<readonly [from: From, key: string | number | undefined]>,
  claim: (key: string) => string,
) {
  const owners = new Map<string, From>();
  for (const [from, key] of all) {
    if (key === undefined) continue;
    const other = owners.get(String(key));
    if (other) throw new Error(`${named(other)} and ${named(from)} both ${claim(String(key))}`);
    owners.set(String(key), from);
  }
}

/** One table from those of several files. It holds nothing else, so a key from outside finds an entry or nothing. */
export function joined<T>(
  tables: readonly (readonly [from: From, table: Readonly<Record<string, T>>])[],
  claim: (key: string) => string,
): Readonly<Record<string, T>> {
  refuseTwins(
    tables.flatMap(([from, table]) => Object.keys(table).map((key) => [from, key] as const)),
    claim,
  );
  return Object.assign(Object.create(null), ...tables.map(([, table]) => table));
}
