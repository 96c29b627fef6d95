// Shows the player's prize pool in its drawer, and how many bonus fish he still has to catch for a draw.
import { formatNum } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { countUp, type ProgressBar } from '#ui';
import type { Pool } from '../panel/LotteryDrawer';

declare module '#engine/events' {
  interface Payloads {
    ENOUGH_LOTTERY: [isReady: boolean];
    CAN_GET_AWARD: [isReady: boolean];
  }
}

/** The pool counts up in so many steps at most; a small gain takes fewer, since each step adds 1 at least. */
const MOST_STEPS = 180;
/** Seconds of a step. */
const STEP = 0.016;

function secondsToCount(gain: number) {
  const inEachStep = Math.ceil(gain / MOST_STEPS);
  return Math.ceil(gain / inEachStep) * STEP;
}

export class AwardUpdate extends Component {
  readonly awardPoolLabel!: Label;
  readonly percentLabel!: Label;
  readonly awardProgressBar!: ProgressBar;
  /** All of it. When a draw is ready, the drawer says only that. */
  readonly collecting!: Node;
  private value = 0;

  /** Shows the pool. */
  show({ value, killBonusFish, fishCount }: Pool, atOnce = false) {
    const isReady = killBonusFish >= fishCount;
    this.showValue(value, atOnce);
    this.percentLabel.text = `${killBonusFish}/${fishCount}`;
    this.awardProgressBar.progress = killBonusFish / fishCount;
    this.collecting.active = !isReady;
    bus.emit(ConstantVals.ENOUGH_LOTTERY, isReady);
    bus.emit(ConstantVals.CAN_GET_AWARD, isReady);
  }

  private showValue(value: number, atOnce: boolean) {
    const { awardPoolLabel: label } = this;
    const gain = value - this.value;
    this.value = value;
    label.stop();
    if (atOnce || gain <= 0) label.text = formatNum(value);
    else label.run(countUp(value, secondsToCount(gain), formatNum));
  }
}
