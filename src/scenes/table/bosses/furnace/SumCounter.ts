// The prizes of the furnace come one or two at a time, and a counter adds them up: the same for its winner and for who looks on.

import { Language } from '../../../../core/base/Language';
import { PauseFire } from '../../../../core/popups/PauseFire';
import type { Label } from '../../../../engine/text/label';

/** Steps from one sum to the next, and the seconds between them. */
const STEPS = 50;
const EVERY = 0.03;
const DIGITS = 5;
/** Between the two of a pair, in seconds. */
export const SECOND_AFTER = 0.3;

export class SumCounter extends PauseFire {
  readonly totalTime!: Label;
  /** Fill up the places before the sum, fainter than that. */
  readonly zeros?: Label;
  private goalTime = 0;
  private curTime = 0;
  private stepsLeft = 0;

  override start() {
    this.write();
    this.schedule(this.step, EVERY);
  }

  protected count(multiple: number) {
    this.goalTime += multiple;
    this.stepsLeft = STEPS;
  }

  /** The timer runs once a frame at most: on a slow machine it makes several steps. */
  private readonly step = (elapsed: number) => {
    for (let steps = Math.max(1, Math.round(elapsed / EVERY)); steps > 0 && this.stepsLeft > 0; steps--) {
      this.curTime += Math.floor((this.goalTime - this.curTime) / this.stepsLeft--);
      this.write();
    }
  };

  private write() {
    const sum = String(this.curTime);
    this.totalTime.text = Language.lang('boss_times', '', [sum]);
    if (this.zeros) this.zeros.text = '0'.repeat(Math.max(0, DIGITS - sum.length));
  }
}

/** Takes the next one or two from the front: of an odd number, the first comes alone. */
export const nextPrizes = (waiting: number[]) => waiting.splice(0, waiting.length % 2 ? 1 : 2);
