// The seconds that a player has for each choice of his prize game. A label counts them down; then the game chooses for him. Who lets
// it choose twice only watches: it goes on by itself, and says so, until he chooses again.

import { countDownFor } from '#core/player/countDown';
import { frame } from '#engine/frame';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';

/** Seconds that a player has for his first choice. */
const CHOOSES = 6;
/** Seconds for the next ones: he knows by now what to do. */
const CHOOSES_AGAIN = 3;
/** He only watches after so many choices of the game. The first may have come while he still read the rules. */
const WATCHES_AFTER = 2;
/** Seconds until the next choice when he only watches, or nothing is left to choose: nobody is made to wait for that. */
const GOES_ON = 1.2;

/** The time for the choices of a game, one after the other. The label says when the game will choose by itself. */
export class ChoiceTimer {
  /** Choices that the game has made since his last one. */
  private watched = 0;
  private isFirst = true;
  private stopTimer?: () => void;

  constructor(
    private readonly label: Label,
    private readonly choose: () => void,
  ) {}

  /** The player may choose again, from so many. */
  start(left = Number.POSITIVE_INFINITY) {
    const over = () => {
      this.stopTimer = undefined;
      this.watched++;
      this.choose();
    };
    const onlyWatches = this.watched >= WATCHES_AFTER;
    this.label.active = onlyWatches || left > 1;
    if (onlyWatches) this.label.text = wordsOf('boss_autoPicking');
    const seconds = this.isFirst ? CHOOSES : CHOOSES_AGAIN;
    this.stopTimer =
      onlyWatches || left === 1
        ? frame.after(GOES_ON, over, this.label)
        : countDownFor(this.label, seconds, over, (left) => wordsOf('boss_autoPick', [left]));
  }

  /** Something has been chosen, by him or by the game. */
  stop() {
    this.label.active = false;
    this.isFirst = false;
    if (!this.stopTimer) return;
    this.stopTimer();
    this.stopTimer = undefined;
    this.watched = 0;
  }
}
