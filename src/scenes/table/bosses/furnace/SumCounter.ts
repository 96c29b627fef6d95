// Adds up the furnace's prizes, which come one or two at a time; for the winner and for the other players.

import { Language } from '#core/base/Language';
import { PauseFire } from '#core/popups/PauseFire';
import type { Label } from '#engine/text/label';

/** The number counts up in so many steps. */
const STEPS = 50;
/** Seconds between two steps. */
const STEP_EVERY = 0.03;
/** Zeros fill the sum up to so many digits. */
const DIGITS = 5;
/** Seconds between the first and the second prize of a pair. */
export const SECOND_AFTER = 0.3;

export class SumCounter extends PauseFire {
  /** Shows the sum. */
  readonly totalTime!: Label;
  private sum = 0;
  /** The number on the label, which counts up to the sum. */
  private shown = 0;
  private stepsLeft = 0;

  override start() {
    this.schedule(this.step, STEP_EVERY);
  }

  protected count(multiple: number) {
    this.sum += multiple;
    this.stepsLeft = STEPS;
  }

  /** A timer runs at most once a frame, so on a slow machine one call makes several steps. */
  private readonly step = (elapsed: number) => {
    for (let steps = Math.max(1, Math.round(elapsed / STEP_EVERY)); steps > 0 && this.stepsLeft > 0; steps--) {
      this.shown += Math.floor((this.sum - this.shown) / this.stepsLeft--);
      this.totalTime.text = Language.lang('boss_times', '', [String(this.shown).padStart(DIGITS, '0')]);
    }
  };
}

/** Takes the next prizes: usually two, but only one if the number of prizes left is odd. */
export const nextPrizes = (waiting: number[]) => waiting.splice(0, waiting.length % 2 ? 1 : 2);
