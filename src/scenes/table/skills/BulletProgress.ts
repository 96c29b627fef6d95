// The cool-down of a skill: how long it cannot be used again, and what happens when it can. It runs by the clock, also while
// its button is hidden: its end is what ends a lock, a freeze and crazy fire.
import { Component } from '../../../engine/component';
import { frame } from '../../../engine/frame';
import type { Label } from '../../../engine/text/label';

export class BulletProgress extends Component {
  /** How much is left, from 1 to 0. */
  readonly progressBar!: { progress: number };
  readonly secondsLabel!: Label;
  private seconds = 0;
  /** By the frames' clock. */
  private end = 0;
  private cancel?: () => void;

  /** Begins, and calls `finished` at its end. One that runs already is not made shorter. */
  init(seconds: number, finished?: () => void) {
    this.seconds = Math.max(seconds, this.left);
    this.end = frame.time + this.seconds;
    this.cancel?.();
    const over = () => {
      this.cancel = undefined;
      this.show();
      finished?.();
    };
    this.cancel = frame.after(this.seconds, over, this);
  }

  checkCD() {
    return !!this.cancel;
  }

  private get left() {
    return this.checkCD() ? this.end - frame.time : 0;
  }

  override update() {
    if (this.checkCD()) this.show();
  }

  private show() {
    const { left } = this;
    this.progressBar.progress = left / this.seconds || 0;
    this.secondsLabel.text = left > 0 ? Math.ceil(left) : '';
  }
}
