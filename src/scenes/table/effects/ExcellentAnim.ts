// The sum of a banner: it climbs in uneven steps and settles on the whole amount.

import { MyComponent } from '../../../core/base/MyComponent';
import { AudioManager } from '../../../core/sound/AudioManager';
import { platform } from '../../../engine/platform';
import type { Label } from '../../../engine/text/label';

const STEPS = 20;
const EVERY = 0.1;

export class ExcellentAnim extends MyComponent {
  readonly numLabel!: Label;
  /** How the sum has come about, if there is more to say. */
  readonly madeOfLabel!: Label;
  private score = 0;
  private shown = 0;
  private steps = 0;

  initParam(score: number, madeOf = '') {
    Object.assign(this, { score, shown: 0, steps: 0 });
    this.numLabel.text = score;
    this.madeOfLabel.text = madeOf;
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    this.schedule(this.climb, EVERY);
  }

  /** The timer runs once a frame at most: on a slow machine it makes several steps. */
  private readonly climb = (elapsed: number) => {
    const { score } = this;
    const steps = Math.max(1, Math.round(elapsed / EVERY));
    this.steps += steps;
    this.shown = Math.min(score, this.shown + Math.floor((2 * platform.random() * steps * score) / STEPS));
    const isOver = this.steps >= STEPS;
    this.numLabel.text = isOver ? score : this.shown;
    if (isOver) this.unschedule(this.climb);
  };
}
