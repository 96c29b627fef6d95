// The sum of a banner: it climbs in uneven steps and settles on the whole amount.

import { MyCommonpent } from '../../base/MyCommonpent';
import { platform } from '../../engine/platform';
import type { Label } from '../../engine/text/label';
import { AudioManager } from '../../sound/AudioManager';

const STEPS = 20;
const EVERY = 0.1;

export class ExcellentAnim extends MyCommonpent {
  readonly numLabel!: Label;
  private score = 0;
  private shown = 0;
  private steps = 0;

  initParam(score: number) {
    Object.assign(this, { score, shown: 0, steps: 0 });
    this.numLabel.text = score;
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    this.schedule(this.climb, EVERY, STEPS - 1);
  }

  private readonly climb = () => {
    const { score } = this;
    const step = Math.max(1, Math.floor(score / STEPS));
    this.shown = Math.min(score, this.shown + Math.floor(2 * platform.random() * step));
    this.numLabel.text = ++this.steps < STEPS ? this.shown : score;
  };
}
