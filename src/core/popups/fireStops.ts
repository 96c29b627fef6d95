// Who keeps the own cannon from firing: pop-ups over the sea, bosses, prizes. It fires again when none of them is left.
// The event FIRE_FORBID (true or false, then the owner) does the same for those who only know the bus: nobody at present.

interface Mortal {
  readonly isValid: boolean;
}

/** A name, or something that may end: then its stop ends with it. */
export type StopOwner = string | Mortal;

class FireStops {
  private readonly owners = new Set<StopOwner>();

  /** Once for each owner, however often it asks. */
  hold(owner: StopOwner) {
    this.owners.add(owner);
  }

  release(owner: StopOwner) {
    this.owners.delete(owner);
  }

  get any() {
    for (const owner of this.owners) if (typeof owner !== 'string' && !owner.isValid) this.owners.delete(owner);
    return this.owners.size > 0;
  }

  /** The table is left. */
  clear() {
    this.owners.clear();
  }
}

export const fireStops = new FireStops();
