// What a node can do: a component lives on one node, from the first showing to the destruction.
import { frame } from './frame';
import type { Node, Placing } from './node';

interface Timer {
  fn: (elapsed: number) => void;
  interval: number;
  left: number;
  repeats: number;
  /** Time since the last call. */
  elapsed: number;
}

export abstract class Component {
  /** Set before any hook runs. */
  readonly node!: Node;
  private wanted = true;
  private phase: 'new' | 'loaded' | 'started' | 'ended' = 'new';
  /** Told that it is enabled, and not yet that it no longer is. */
  private shown = false;
  private timers: Timer[] = [];

  /** Once, when the node first appears in a running scene, even if the component is disabled. Parents come first. */
  onLoad?(): void;
  onEnable?(): void;
  /** Once, before the first update. */
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  onDestroy?(): void;

  get isValid() {
    return this.phase !== 'ended';
  }

  get enabled() {
    return this.wanted;
  }
  set enabled(on: boolean) {
    if (on === this.wanted) return;
    this.wanted = on;
    this.refresh();
  }

  at(x: number, y: number, placing?: Placing) {
    this.node.at(x, y, placing);
    return this;
  }

  /** Waits for a promise, and for ever once the component has ended: what follows needs no test of its own. */
  alive<T>(promise: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      promise.then(
        (value) => this.isValid && resolve(value),
        (error) => this.isValid && reject(error),
      );
    });
  }

  // ── timers: they stand still while the node is hidden and end with the component ──

  /** Calls `fn` every `interval` seconds, at most once a frame, with the seconds since its last call. Asking again replaces. */
  schedule(fn: (elapsed: number) => void, interval = 0, repeats = Number.POSITIVE_INFINITY, delay = interval) {
    this.unschedule(fn);
    this.timers.push({ fn, interval, left: delay, repeats: repeats + 1, elapsed: 0 });
    frame.ticking.add(this);
  }

  scheduleOnce(fn: (elapsed: number) => void, delay = 0) {
    this.schedule(fn, 0, 0, delay);
  }

  unschedule(fn: (elapsed: number) => void) {
    const timer = this.timers.find((one) => one.fn === fn);
    if (!timer) return;
    timer.repeats = 0;
    this.timers = this.timers.filter((one) => one !== timer);
  }

  unscheduleAll() {
    for (const timer of this.timers) timer.repeats = 0;
    this.timers = [];
    frame.ticking.delete(this);
  }

  stepTimers(dt: number) {
    if (!this.node.live) return;
    for (const timer of [...this.timers]) {
      if (timer.repeats <= 0) continue;
      timer.left -= dt;
      timer.elapsed += dt;
      if (timer.left > 1e-9) continue;
      // the remainder counts towards the next call; calls that a long frame missed do not come later
      timer.left = timer.interval ? timer.interval + (timer.left % timer.interval) : 0;
      timer.repeats--;
      const { elapsed } = timer;
      timer.elapsed = 0;
      if (timer.repeats <= 0) this.unschedule(timer.fn);
      timer.fn.call(this, elapsed);
    }
    if (!this.timers.length) frame.ticking.delete(this);
  }

  // ── called by the node and the frame ──

  load() {
    if (this.phase !== 'new') return;
    this.phase = 'loaded';
    this.onLoad?.();
  }

  /** Brings what the component does in line with whether it is enabled and shown. */
  refresh() {
    if (this.phase === 'new' || this.phase === 'ended') return;
    const shown = this.wanted && this.node.live;
    if (shown === this.shown) return;
    this.shown = shown;
    if (shown) {
      if (this.phase === 'loaded') frame.starting.add(this);
      else this.join();
      this.onEnable?.();
    } else {
      this.leave();
      this.onDisable?.();
    }
  }

  /** Its first frame. */
  begin() {
    frame.starting.delete(this);
    if (this.phase !== 'loaded' || !this.shown) return;
    this.phase = 'started';
    this.join();
    this.start?.();
  }

  end() {
    if (this.phase === 'ended') return;
    const loaded = this.phase !== 'new';
    if (this.shown) {
      this.shown = false;
      this.leave();
      this.onDisable?.();
    }
    this.phase = 'ended';
    this.unscheduleAll();
    if (loaded) this.onDestroy?.();
  }

  private join() {
    if (this.update) frame.updating.add(this);
    if (this.lateUpdate) frame.lateUpdating.add(this);
  }

  private leave() {
    frame.starting.delete(this);
    frame.updating.delete(this);
    frame.lateUpdating.delete(this);
  }
}
