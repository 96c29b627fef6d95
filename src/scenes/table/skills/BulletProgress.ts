// The cool-down of a skill: for how long it can't be used again. It also runs while its button is hidden, because its
// end is what ends a lock, a freeze or crazy fire.
import { Component } from '#engine/component';
import { frame } from '#engine/frame';
import { platform } from '#engine/platform';
import type { Label } from '#engine/text/label';

export class BulletProgress extends Component {
  /** What is left of the cool-down, from 1 to 0. */
  readonly progressBar!: { progress: number };
  readonly secondsLabel!: Label;
  private seconds = 0;
  /** End of the cool-down, as `platform.ticks` counts. */
  private end = 0;
  private cancel?: () => void;

  /** Starts the cool-down; `finished` is called at its end. It never makes a running cool-down shorter. */
  init(seconds: number, finished?: () => void) {
    this.seconds = Math.max(seconds, this.left);
    this.end = platform.ticks() + this.seconds * 1000;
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
    return this.checkCD() ? (this.end - platform.ticks()) / 1000 : 0;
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
