// Where a component stands in its life. The node and the frame lead it on; what a screen may use is in component.ts.
import type { Component } from './component';
import { bus } from './events';
import { frame, guarded } from './frame';

export interface Timer {
  readonly fn: (elapsed: number) => void;
  readonly interval: number;
  left: number;
  /** Calls that are still to come. */
  calls: number;
  /** Time since the last call. */
  elapsed: number;
  /** The frame in which it was set; its time runs from the next one on. */
  readonly born: number;
}

type Hook = 'onLoad' | 'onEnable' | 'start' | 'onDisable' | 'onDestroy';

export class LifeCycle {
  phase: 'new' | 'loaded' | 'started' | 'ended' = 'new';
  enabled = true;
  timers: Timer[] = [];
  /** `onEnable` has been called, and `onDisable` not since. */
  private shown = false;

  constructor(private readonly component: Component) {}

  load() {
    if (this.phase !== 'new') return;
    this.phase = 'loaded';
    this.reach('onLoad');
  }

  /** Brings what the component does in line with whether it is enabled and shown. */
  refresh() {
    if (this.phase === 'new' || this.phase === 'ended') return;
    const { live } = this.component.node;
    if (this.timers.length && live) frame.ticking.add(this);
    const shown = this.enabled && live;
    if (shown === this.shown) return;
    this.shown = shown;
    if (shown) {
      if (this.phase === 'loaded') frame.starting.add(this);
      else this.join();
      this.reach('onEnable');
    } else {
      this.leave();
      this.reach('onDisable');
    }
  }

  /** Its first frame. */
  begin() {
    frame.starting.delete(this);
    if (this.phase !== 'loaded' || !this.shown) return;
    this.phase = 'started';
    this.join();
    this.reach('start');
  }

  stepTimers(dt: number) {
    // `refresh` adds it again when it is shown
    if (!this.component.node?.live) return frame.ticking.delete(this);
    // `drop` makes a new list, so this one can be walked to its end
    for (const timer of this.timers) {
      if (timer.calls <= 0 || timer.born === frame.count) continue;
      timer.left -= dt;
      timer.elapsed += dt;
      if (timer.left > 1e-9) continue;
      // the remainder counts towards the next call; calls that a long frame missed do not come later
      timer.left = timer.interval ? timer.interval + (timer.left % timer.interval) : 0;
      const { elapsed } = timer;
      timer.elapsed = 0;
      if (--timer.calls <= 0) this.drop(timer);
      guarded(() => timer.fn.call(this.component, elapsed));
    }
  }

  /** Ends a timer, or all. */
  drop(timer?: Timer) {
    for (const one of this.timers) if (!timer || one === timer) one.calls = 0;
    this.timers = timer ? this.timers.filter((one) => one !== timer) : [];
    if (!this.timers.length) frame.ticking.delete(this);
  }

  end() {
    if (this.phase === 'ended') return;
    const { component, phase } = this;
    if (this.shown) {
      this.shown = false;
      this.leave();
      this.reach('onDisable');
    }
    this.phase = 'ended';
    this.drop();
    if (phase !== 'new') this.reach('onDestroy');
    bus.offTarget(component);
    component.node?.offTarget(component);
  }

  /** A hook that fails is reported, and everything else goes on. */
  private reach(hook: Hook) {
    guarded(() => this.component[hook]?.());
  }

  private join() {
    const { component } = this;
    if (component.update) frame.updating.add(component);
    if (component.lateUpdate) frame.lateUpdating.add(component);
  }

  private leave() {
    frame.starting.delete(this);
    frame.updating.delete(this.component);
    frame.lateUpdating.delete(this.component);
  }
}
