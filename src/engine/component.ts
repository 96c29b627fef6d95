// What a node can do: a component lives on one node, from the first showing to the destruction.
import { frame } from './frame';
import { LifeCycle } from './lifecycle';
import type { Node, Placing } from './node';
import { alive } from './owner';

export abstract class Component {
  /** Set before any hook runs. */
  readonly node!: Node;
  /** For the engine alone. */
  readonly lifeCycle = new LifeCycle(this);

  /** Once, when the node first appears in a running scene, even if the component is disabled. Parents come first. */
  onLoad?(): void;
  onEnable?(): void;
  /** Once, before the first update. */
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  /** Whatever it listens to on the bus and on its own node, with itself as the target, ends by itself. */
  onDestroy?(): void;

  get isValid() {
    return this.lifeCycle.phase !== 'ended';
  }

  /** A disabled one gets no updates; its timers and events go on. */
  get enabled() {
    return this.lifeCycle.enabled;
  }
  set enabled(enabled: boolean) {
    if (enabled === this.lifeCycle.enabled) return;
    this.lifeCycle.enabled = enabled;
    this.lifeCycle.refresh();
  }

  at(x: number, y: number, placing?: Placing) {
    this.node.at(x, y, placing);
    return this;
  }

  /** Waits for a promise; never goes on once the component has ended. */
  alive<T>(promise: Promise<T>) {
    return alive(promise, this);
  }

  // ── timers: they stand still while the node is hidden and end with the component ──

  /**
   * Calls `fn` every `interval` seconds, at most once a frame, with the seconds since its last call. It is called once
   * after `delay`, and `repeats` times more. Asking again replaces.
   */
  schedule(fn: (elapsed: number) => void, interval = 0, repeats = Number.POSITIVE_INFINITY, delay = interval) {
    this.unschedule(fn);
    if (!this.isValid) return;
    const { lifeCycle } = this;
    lifeCycle.timers.push({ fn, interval, left: delay, calls: repeats + 1, elapsed: 0, born: frame.count });
    frame.ticking.add(lifeCycle);
  }

  scheduleOnce(fn: (elapsed: number) => void, delay = 0) {
    this.schedule(fn, 0, 0, delay);
  }

  unschedule(fn: (elapsed: number) => void) {
    const timer = this.lifeCycle.timers.find((one) => one.fn === fn);
    if (timer) this.lifeCycle.drop(timer);
  }

  unscheduleAll() {
    this.lifeCycle.drop();
  }
}
