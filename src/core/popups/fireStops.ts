// Who keeps the own cannon from firing: pop-ups over the sea, bosses, prizes. It fires again when none of them is left.
// The event FIRE_FORBID (true or false, then the owner) does the same for those who only know the bus: nobody at present.

interface Mortal {
  readonly isValid: boolean;
}

/** A name, or something that may end: then its stop ends with it. */
export type StopOwner = string | Mortal;

class FireStops {
  /** With each, whether the player sees for himself why he can't fire. */
  private readonly owners = new Map<StopOwner, boolean>();

  /** Once for each owner, however often it asks. A plain stop needs no sign at the cannon. */
  hold(owner: StopOwner, isPlain = false) {
    this.owners.set(owner, isPlain);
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
    return [...this.living.values()].includes(false);
  }

  /** The table is left. */
  clear() {
    this.owners.clear();
  }
}

export const fireStops = new FireStops();
