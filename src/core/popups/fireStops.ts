// Who keeps the own cannon from firing: pop-ups over the sea, bosses, prizes. It fires again when none of them is left.
// The event FIRE_FORBID (true or false, then the owner) does the same for those who only know the bus: nobody at present.

interface Mortal {
  readonly isValid: boolean;
}

/** A name, or something that may end: then its stop ends with it. */
export type StopOwner = string | Mortal;

interface Stop {
  readonly isPlain: boolean;
  readonly secondsLeft: () => number;
}

class FireStops {
  private readonly owners = new Map<StopOwner, Stop>();

  /**
   * Once for each owner, however often it asks. A plain stop needs no sign at the cannon: the player sees for himself why he can't fire.
   * `secondsLeft`: for a stop that has a known end.
   */
  hold(owner: StopOwner, isPlain = false, secondsLeft = () => 0) {
    this.owners.set(owner, { isPlain, secondsLeft });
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

  /** Until the cannon fires again, or 0 if nobody knows. */
  get secondsLeft() {
    return Math.max(0, ...[...this.living.values()].map(({ secondsLeft }) => secondsLeft()));
  }

  /** The table is left. */
  clear() {
    this.owners.clear();
  }
}

export const fireStops = new FireStops();
