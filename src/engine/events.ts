// Named events: who listens is called at once, in the order of subscription. One that fails is reported, and keeps nothing from
// the others.

/** Any function. */
export type Handler = (...args: never[]) => unknown;

/**
 * The events of the bus, with what comes with each. Whoever emits one adds its line, and the compiler holds both sides to it:
 * `declare module './events' { interface Payloads { SHAKE_BG: [seconds: number]; CLEAR_FISH: [] } }`
 * Where a seat, a fish or a pile is appended to the name: `[seat: `FIRE_BULLET${number}`]: [angle: number]`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: only an interface can be added to
export interface Payloads {}

/** The names of events; the compiler refuses any other. */
export type EventName = keyof Payloads & string;

/** What a listener to that event gets. */
export type Args<Name extends EventName> = Payloads[Name] extends infer Data extends unknown[] ? Data : never;

interface Listener {
  fn: Handler;
  target: unknown;
  once: boolean;
  gone: boolean;
}

export class Events {
  private readonly listeners = new Map<string, Listener[]>();
  /** Everybody who has ever listened. Most objects never do: they can leave without a search. */
  private readonly targets = new WeakSet<object>();

  /** Calls `fn` with `target` as its `this` at every event of that name. */
  on(name: string, fn: Handler, target?: unknown, once = false) {
    const listener = { fn, target, once, gone: false };
    if (target && typeof target === 'object') this.targets.add(target);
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
  offTarget(target: object) {
    if (!this.targets.delete(target)) return;
    for (const name of [...this.listeners.keys()]) this.remove(name, (one) => one.target === target);
  }

  /** Who leaves during the event is not called any more; who subscribes during it waits for the next one. */
  emit(name: string, ...args: unknown[]) {
    this.call(name, args);
  }

  /** Like `emit`, and true if at least one listener took the event. Each takes it unless it returns false. */
  offer(name: string, ...args: unknown[]) {
    let taken = false;
    this.call(name, args, (answer) => {
      if (answer !== false) taken = true;
    });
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

  private call(name: string, args: unknown[], hear?: (answer: unknown) => void) {
    const called = this.listeners.get(name);
    if (!called) return;
    for (const one of [...called]) {
      if (one.gone) continue;
      if (one.once) this.remove(name, (other) => other === one);
      try {
        const answer = one.fn.apply(one.target, args as never[]);
        hear?.(answer);
      } catch (error) {
        console.error(`A listener to "${name}" failed; the others go on`, error);
      }
    }
  }

  private remove(name: string, leaves: (one: Listener) => boolean) {
    const list = this.listeners.get(name);
    if (!list) return;
    const staying: Listener[] = [];
    for (const one of list) {
      if (leaves(one)) one.gone = true;
      else staying.push(one);
    }
    if (staying.length) this.listeners.set(name, staying);
    else this.listeners.delete(name);
  }
}

interface Bus extends Omit<Events, 'on' | 'once' | 'off' | 'emit' | 'offer' | 'has'> {
  on<Name extends EventName>(name: Name, fn: (...data: Args<Name>) => unknown, target?: unknown, once?: boolean): void;
  once<Name extends EventName>(name: Name, fn: (...data: Args<Name>) => unknown, target?: unknown): void;
  emit<Name extends EventName>(name: Name, ...data: Args<Name>): void;
  offer<Name extends EventName>(name: Name, ...data: Args<Name>): boolean;
  off(name: EventName, fn?: Handler, target?: unknown): void;
  has(name: EventName): boolean;
}

/** The bus of the whole game: something happened that several may care about. */
export const bus = new Events() as Bus;
