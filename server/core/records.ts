// What features remember, each under a name of its own: it survives a restart, and saves itself.
import { dayOf } from '../../src/core/base/days';

export { dayOf };

interface Day<T> {
  day: number;
  of: T;
}

export class Records {
  constructor(
    private readonly kept: Record<string, unknown>,
    /** What time it is for him. */
    readonly now: () => number,
    private readonly changed: () => void,
  ) {}

  /** The record of that name, to be read and changed. `fresh` makes it, and fills in what it did not have before. */
  keep<T extends object>(name: string, fresh: () => T): T {
    const record = (this.kept[name] ??= {}) as T;
    if (!Array.isArray(record)) {
      for (const [field, value] of Object.entries(fresh()))
        if (!(field in record)) Object.assign(record, { [field]: value });
    }
    this.changed();
    return record;
  }

  /** The same, but it begins anew each day. `ended` gets the former day once, for ranks and prizes. */
  today<T extends object>(name: string, fresh: () => T, ended?: (yesterday: T, day: number) => void): T {
    const day = dayOf(this.now());
    const kept = this.keep<Day<T>>(`${name}@day`, () => ({ day, of: fresh() }));
    if (kept.day !== day) {
      const former = { ...kept };
      Object.assign(kept, { day, of: fresh() });
      ended?.(former.of, former.day);
    }
    return kept.of;
  }
}
