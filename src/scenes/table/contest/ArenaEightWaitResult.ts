// Shown to a player who has no bullets left: how long the match still lasts.
import { timeToClock } from '#core/base/amounts';
import { countDownTo } from '#core/player/countDown';
import { Component } from '#engine/component';
import type { Label } from '#engine/text/label';

export class ArenaEightWaitResult extends Component {
  readonly timeLabel!: Label;

  /** `time` is the end of the match by the server's clock. */
  init(time: number) {
    countDownTo(this.timeLabel, time, undefined, timeToClock);
  }
}
