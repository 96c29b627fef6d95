// Who keeps the own cannon from firing: pop-ups over the sea, bosses, prizes. It fires again when none of them is left.
// The event FIRE_FORBID (true or false, then the owner) does the same for those who only know the bus: nobody at present.

interface Mortal {
  readonly isValid: boolean;
}

/** A name, or something that may end: then its stop ends with it. */
export type StopOwner = string | Mortal;

interface Stop {
  /** It needs no sign at the cannon: the player sees for himself why he can't fire. */
  readonly isPlain?: boolean;
  /** It covers the sea: the shots in flight wait, too, so that he sees what they catch. */
  readonly hidesSea?: boolean;
  /** For a stop that has a known end. */
  readonly secondsLeft?: () => number;
}

class FireStops {
  private readonly owners = new Map<StopOwner, Stop>();

  /** Once for each owner, however often it asks. */
  hold(owner: StopOwner, stop: Stop = {}) {
    this.owners.set(owner, stop);
  }

  release(owner: StopOwner) {
    this.owners.delete(owner);
  }

  private get living() {
    for (const owner of this.owners.keys()) if (typeof owner !== 'string' && !owner.isValid) this.owners.delete(owner);
    return this.owners;
  }

  get any() {
    return this.living.size > 0;
  }

  /** Whether somebody has to tell the player why he can't fire. */
  get needSign() {
    return [...this.living.values()].some(({ isPlain }) => !isPlain);
  }

  get isSeaHidden() {
    return [...this.living.values()].some(({ hidesSea }) => hidesSea);
  }

  /** Until the cannon fires again, or 0 if nobody knows. */
  get secondsLeft() {
    return Math.max(0, ...[...this.living.values()].map(({ secondsLeft }) => secondsLeft?.() ?? 0));
  }

  /** The table is left. */
  clear() {
    this.owners.clear();
  }
}

export const fireStops = new FireStops();
