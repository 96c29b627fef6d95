// What former versions of this server have saved, in the form of today.

type Kept = Record<string, unknown>;

/** Records that begin anew called their round after the day or the month that it was. */
export function renewed(kept: Kept): Kept {
  for (const [name, record] of Object.entries(kept as Record<string, Kept>)) {
    const { day, month, of, ...rest } = record;
    if (name.endsWith('@day') && day !== undefined) kept[name] = { round: day, of };
    if (name === 'signInMonth' && month !== undefined) kept[name] = { round: month, of: rest };
  }
  return kept;
}
