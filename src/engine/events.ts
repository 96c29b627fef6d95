// Named events: who listens is called at once, in the order of subscription.

/** Any function; what it takes is agreed between those who emit and those who listen. */
export type Handler = (...args: never[]) => unknown;

interface Listener {
  fn: Handler;
  target: unknown;
  once: boolean;
  gone: boolean;
}

export class Events {
  private readonly listeners = new Map<string, Listener[]>();

  /** Calls `fn` with `target` as its `this` at every event of that name. */
  on(name: string, fn: Handler, target?: unknown, once = false) {
    const listener = { fn, target, once, gone: false };
    const known = this.listeners.get(name);
    if (known) known.push(listener);
    else this.listeners.set(name, [listener]);
  }

  once(name: string, fn: Handler, target?: unknown) {
    this.on(name, fn, target, true);
  }

  /** Without `fn`, every listener of that name leaves; without `target`, whoever subscribed `fn`. */
  off(name: string, fn?: Handler, target?: unknown) {
    this.remove(name, (one) => (!fn || one.fn === fn) && (target === undefined || one.target === target));
  }

  /** Ends all that one object listens to. */
  offTarget(target: unknown) {
    for (const name of [...this.listeners.keys()]) this.remove(name, (one) => one.target === target);
  }

  /** Who subscribes or leaves meanwhile is taken into account at once, but newcomers wait for the next event. */
  emit(name: string, ...args: unknown[]) {
    const called = this.listeners.get(name);
    if (!called) return;
    for (const one of [...called]) {
      if (one.gone) continue;
      if (one.once) this.remove(name, (other) => other === one);
      one.fn.apply(one.target, args as never[]);
    }
  }

  /** Asks the listeners: true unless all of them return false. */
  offer(name: string, ...args: unknown[]) {
    let taken = false;
    for (const one of [...(this.listeners.get(name) ?? [])]) {
      if (!one.gone && one.fn.apply(one.target, args as never[]) !== false) taken = true;
    }
    return taken;
  }

  has(name: string) {
    return this.listeners.has(name);
  }

  get size() {
    let size = 0;
    for (const list of this.listeners.values()) size += list.length;
    return size;
  }

  private remove(name: string, leaves: (one: Listener) => boolean) {
    const list = this.listeners.get(name);
    if (!list) return;
    const staying = list.filter((one) => !leaves(one) || !(one.gone = true));
    if (staying.length) this.listeners.set(name, staying);
    else this.listeners.delete(name);
  }
}

/** The bus of the whole game: something happened that several may care about. */
export const bus = new Events();
