// Records that features keep, each under a name of its own. They are saved without any more calls, and survive a restart.
import { dayOf } from '#core/base/days';

interface Round<T> {
  round: number | string;
  of: T;
}

export class Records {
  constructor(
    private readonly kept: Record<string, unknown>,
    /** The server's time. */
    readonly now: () => number,
  ) {}

  /** The record of that name, to be read and changed. `fresh` makes a new one, and gives older ones the fields that they lack. */
  keep<T extends object>(name: string, fresh: () => T): T {
    return filled((this.kept[name] ??= {}) as T, fresh);
  }

  /**
   * The same, but it begins anew with each round, such as a week or a month. `ended` gets the former one once, for ranks and
   * prizes.
   */
  during<T extends object, R extends number | string>(
    name: string,
    round: R,
    fresh: () => T,
    ended?: (former: T, round: R) => void,
  ): T {
    const kept = this.keep<Round<T>>(name, () => ({ round, of: fresh() }));
    // one that has begun too early, by a clock that was wrong, goes on
    if (kept.round !== round && kept.round !== Number(round) + 1) {
      const former = { ...kept };
      Object.assign(kept, { round, of: fresh() });
      ended?.(former.of, former.round as R);
    }
    return filled(kept.of, fresh);
  }

  /** The same for a day. */
  today<T extends object>(name: string, fresh: () => T, ended?: (yesterday: T) => void): T {
    return this.during(`${name}@day`, dayOf(this.now()), fresh, ended);
  }
}

/** Gives a record of an older version the fields that it lacks. */
function filled<T extends object>(record: T, fresh: () => T) {
  if (Array.isArray(record)) return record;
  for (const [field, value] of Object.entries(fresh()))
    if (!(field in record)) Object.assign(record, { [field]: value });
  return record;
}
