// Counts down to the arrival of a world boss, by the server's clock. It disappears when the boss comes, and the alarm
// sounds.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { minutesAndSeconds, secondsLeft } from '#core/player/countDown';
import { bus } from '#engine/events';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { belowBars } from '../../effects/BossCountDownBar';
import { CENTRE } from '../../effects/heights';
import { fishName } from '../../sea/fishName';

declare module '#engine/events' {
  interface Payloads {
    [fish: `REMOVE_BOSS_COUNTDOWN${string}`]: [];
  }
}

export interface Arrival {
  /** Each boss has three numbers in a row: the first stands for "arrives", the others for "is on its way". */
  readonly index: number;
  readonly seconds: number;
  /** Server time of the warning in milliseconds. */
  readonly bornTime: number;
  /** Seconds from the warning to the arrival. */
  readonly lifeTime: number;
  readonly fishType: number;
  /**
   * This is the last warning. Its alarm sounds shortly before the boss comes; the alarm of earlier warnings sounds at
   * the end.
   */
  readonly isFirst: boolean;
}

/** Seconds between the alarm and the arrival. */
const ALARM = 6;

export class BossCountDown extends MyComponent {
  readonly wordSprite!: Label;
  readonly countDownLabel!: Label;
  private arrival!: Arrival;
  private isSounded = false;

  override lateUpdate() {
    this.node.y = CENTRE.y - belowBars();
  }

  setContent(arrival: Arrival) {
    this.arrival = arrival;
    const { index, seconds, fishType, isFirst } = arrival;
    this.isSounded = isFirst && seconds <= ALARM; // by the warning itself
    this.wordSprite.text = wordsOf(index % 3 ? 'boss_soon' : 'boss_arrive', [fishName(fishType)]);
    this.show(seconds);
    const leave = () => this.node.destroy();
    this.regEvent(`${ConstantVals.REMOVE_BOSS_COUNTDOWN}${fishType}`, leave);
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, leave);
    this.regEvent(ConstantVals.GAME_EVENT_SHOW, () => this.show(this.left));
    this.schedule(this.tick, 1);
  }

  private get left() {
    return secondsLeft(this.arrival.bornTime, this.arrival.lifeTime);
  }

  private readonly tick = () => {
    const { left } = this;
    const { fishType, isFirst } = this.arrival;
    if (left <= 0) this.node.destroy();
    if (!this.isSounded && left <= (isFirst ? ALARM : 0)) {
      this.isSounded = true; // two ticks may see the same second, or miss one
      bus.emit(ConstantVals.PLAY_BOSS_WARNING, fishType);
    }
    if (left > 0) this.show(left - 1);
  };

  private show(seconds: number) {
    this.countDownLabel.text = minutesAndSeconds(seconds, wordsOf('boss_colon'));
  }
}
