// The seconds that a player has for a choice of his prize game. A label counts them down; then the game chooses for him.

import { countDownFor } from '#core/player/countDown';
import { frame } from '#engine/frame';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';

/** Seconds that a player has for his first choice. */
const CHOOSES = 6;
/** Seconds for the next ones: he knows by now what to do. */
const CHOOSES_AGAIN = 3;
/**
 * Seconds until the next choice when the game had to make the last one, or nothing is left to choose: nobody is made to wait for that.
 * After its second one, it takes half as long, after its third one a third as long, and so on.
 */
const GOES_ON = 1.2;

/** The time for the choices of a game, one after the other. The label says when the game will choose by itself. */
export class ChoiceTimer {
  /** Choices that the game has made since his last one. */
  private watched = 0;
  private hasChosen = false;
  private stopTimer?: () => void;

  constructor(
    private readonly label: Label,
    private readonly choose: () => void,
    /** So many times as fast. */
    private readonly pace = 1,
  ) {}

  /** The player may choose again, from so many. */
  start(left = Number.POSITIVE_INFINITY) {
    const goesOn = this.watched > 0 || left === 1;
    const over = () => {
      this.stopTimer = undefined;
      this.watched++;
      this.choose();
    };
    const seconds = (this.hasChosen ? CHOOSES_AGAIN : CHOOSES) / this.pace;
    this.label.active = !goesOn;
    this.stopTimer = goesOn
      ? frame.after(GOES_ON / Math.max(1, this.watched) / this.pace, over, this.label)
      : countDownFor(this.label, seconds, over, (left) => wordsOf('boss_autoPick', [left]));
  }

  /** Something has been chosen, by him or by the game. */
  stop() {
    this.label.active = false;
    if (!this.stopTimer) return;
    this.stopTimer();
    this.stopTimer = undefined;
    this.watched = 0;
    this.hasChosen = true;
  }
}
