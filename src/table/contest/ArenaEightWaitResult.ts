// Who has fired all his bullets sees how long the others still play.
import { timeToClock } from '../../base/amounts';
import { Component } from '../../engine/component';
import type { Label } from '../../engine/text/label';
import { countDownTo } from '../../player/countDown';

export class ArenaEightWaitResult extends Component {
  readonly timeLabel!: Label;

  /** Until then, by the server's clock. */
  init(time: number) {
    countDownTo(this.timeLabel, time, undefined, timeToClock);
  }
}
