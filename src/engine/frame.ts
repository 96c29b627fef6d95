// One frame: starts, updates, motions, timers, late updates, what is due before drawing. Then the stage draws.
// What begins during a frame, be it a motion, a timer or an alarm, has its first share of time in the next one.
import type { Component } from './component';
import type { LifeCycle } from './lifecycle';
import { LiveList } from './livelist';
import type { Node } from './node';
import type { Owner } from './owner';
import { platform } from './platform';

interface Alarm {
  seconds: number;
  fn: () => void;
  owner: Owner | undefined;
  born: number;
  /** When it was set, as `platform.ticks` counts. */
  since: number;
  /** It counts what the player has seen, and others all time. */
  isPause: boolean;
}

/** The most seconds that a frame shows. The first one after the page was hidden is much longer: what moves goes on where it stood. */
const MOST_SHOWN = 1;

/** Layouts that lie so deep in each other are arranged in one frame. */
const MOST_ROUNDS = 8;

class Frame {
  /** Components that wait for their `start`. */
  readonly starting = new Set<LifeCycle>();
  readonly updating = new LiveList<Component>();
  readonly lateUpdating = new LiveList<Component>();
  /** Components with timers. */
  readonly ticking = new LiveList<LifeCycle>();
  /** Nodes with motions. */
  readonly moving = new LiveList<Node>();
  private readonly alarms = new LiveList<Alarm>();
  private beforeDrawing = new Set<() => void>();
  /** Frames since the start. */
  count = 0;

  /** Runs once, `seconds` from now, unless its owner has ended by then; hidden owners and a hidden page count, too. */
  after(seconds: number, fn: () => void, owner?: Owner, isPause = false): () => void {
    const alarm = { seconds, fn, owner, born: this.count, since: platform.ticks(), isPause };
    this.alarms.add(alarm);
    return () => this.alarms.delete(alarm);
  }

  /** Runs once, just before the next picture is drawn. Asking twice runs it once. */
  beforeDraw(fn: () => void) {
    this.beforeDrawing.add(fn);
  }

  cancelBeforeDraw(fn: () => void) {
    this.beforeDrawing.delete(fn);
  }

  step(dt: number) {
    this.count++;
    const shown = Math.min(dt, MOST_SHOWN);
    for (const life of [...this.starting]) life.begin();
    this.updating.each((component) => component.update!(shown));
    this.moving.each((node) => node.stepMotions(shown));
    this.ticking.each((life) => life.stepTimers(shown));
    this.alarms.each((alarm) => this.ring(alarm, alarm.isPause ? shown : dt));
    this.lateUpdating.each((component) => component.lateUpdate!(shown));
    this.draw();
  }

  /** What is due before drawing may ask for more of it: a layout inside a layout. */
  draw() {
    for (let round = 0; this.beforeDrawing.size && round < MOST_ROUNDS; round++) {
      const due = this.beforeDrawing;
      this.beforeDrawing = new Set();
      for (const fn of due) guarded(fn);
    }
  }

  private ring(alarm: Alarm, dt: number) {
    if (alarm.born === this.count) return;
    // the first frame after the page was hidden also counts the time before an alarm that was set meanwhile
    alarm.seconds -= dt > MOST_SHOWN ? Math.min(dt, (platform.ticks() - alarm.since) / 1000) : dt;
    const ended = alarm.owner && !alarm.owner.isValid;
    if (alarm.seconds > 1e-9 && !ended) return;
    this.alarms.delete(alarm);
    if (!ended) alarm.fn();
  }
}

/** One broken screen must not stop the others: its error is reported and the frame goes on. */
export function guarded(fn: () => void) {
  try {
    fn();
  } catch (error) {
    console.error(error);
  }
}

export const frame = new Frame();

/**
 * `await pause(2, this)` goes on when the page has been seen for two more seconds, also while its owner is hidden; never once that has
 * ended.
 */
export const pause = (seconds: number, owner?: Owner) =>
  new Promise<void>((over) => frame.after(seconds, over, owner, true));
