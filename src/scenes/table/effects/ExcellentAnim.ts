// The sum on a banner: it counts up in uneven steps to the exact amount.

import { MyComponent } from '#core/base/MyComponent';
import { AudioManager } from '#core/sound/AudioManager';
import { platform } from '#engine/platform';
import type { Label } from '#engine/text/label';

/** Steps in which the sum counts up. */
const STEPS = 20;
/** Seconds between two of them. */
const EVERY = 0.1;

export class ExcellentAnim extends MyComponent {
  readonly numLabel!: Label;
  private score = 0;
  private shown = 0;
  private steps = 0;

  initParam(score: number) {
    Object.assign(this, { score, shown: 0, steps: 0 });
    this.numLabel.text = score;
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    this.schedule(this.climb, EVERY);
  }

  /** A timer runs at most once a frame, so on a slow machine one call makes several steps. */
  private readonly climb = (elapsed: number) => {
    const { score } = this;
    const steps = Math.max(1, Math.round(elapsed / EVERY));
    this.steps += steps;
    const step = Math.max(1, Math.floor(score / STEPS));
    this.shown = Math.min(score, this.shown + steps * Math.floor(2 * platform.random() * step));
    const isOver = this.steps >= STEPS;
    this.numLabel.text = isOver ? score : this.shown;
    if (isOver) this.unschedule(this.climb);
  };
}
