// What lasts for a while, such as a screen or a wish of the player, and what waits by it.

export interface Owner {
  readonly isValid: boolean;
}

/** Waits for a promise. Once its owner has ended, it never goes on, so what follows need not test for that. */
export const alive = <T>(promise: Promise<T>, owner: Owner) =>
  new Promise<T>((resolve, reject) => {
    promise.then(
      (value) => owner.isValid && resolve(value),
      (error) => owner.isValid && reject(error),
    );
  });

/** Something that the player wants. The next wish of its kind ends it. */
export class Wish implements Owner {
  isValid = true;

  /** The same function, which does nothing once he wants something else. */
  ifWanted =
    <Args extends unknown[]>(fn?: (...args: Args) => unknown) =>
    (...args: Args) =>
      void (this.isValid && fn?.(...args));

  /** He wants something else. */
  next() {
    this.isValid = false;
    return new Wish();
  }
}
