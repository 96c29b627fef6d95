// Who has fired all his bullets sees how long the others still play.
import { timeToClock } from '../../../core/base/amounts';
import { countDownTo } from '../../../core/player/countDown';
import { Component } from '../../../engine/component';
import type { Label } from '../../../engine/text/label';

export class ArenaEightWaitResult extends Component {
  readonly timeLabel!: Label;

  /** Until then, by the server's clock. */
  init(time: number) {
    countDownTo(this.timeLabel, time, undefined, timeToClock);
  }
}
