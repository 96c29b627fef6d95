// Shows the player's prize pool on its button, and how many bonus fish he still has to catch for a draw.
import { ConstantVals } from '#core/base/ConstantVals';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { countUp, type ProgressBar, setWords } from '#ui';
import { type Pool, showsStage } from '../panel/LotteryDrawer';
import { getStages, reachedBy } from './stages';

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
  readonly board!: Sprite;
  /** Pictures of the board: while the player collects, and when a draw is ready. */
  readonly boardSpriteFrameList!: readonly [Picture, Picture];
  /** The stage that a draw would come from. */
  readonly awardLabel!: Label;
  /** Shown only while bonus fish are missing. */
  readonly awardList!: readonly Node[];
  /** Shown only when a draw is ready. */
  readonly aniNodeList!: readonly Node[];
  private value = 0;

  /** Shows the pool. True if its value has changed. */
  show({ value, killBonusFish, fishCount }: Pool, atOnce = false) {
    const isReady = killBonusFish >= fishCount;
    const isNews = value !== this.value && !atOnce;
    this.showValue(value, atOnce);
    this.percentLabel.text = `${killBonusFish}/${fishCount}`;
    this.awardProgressBar.progress = killBonusFish / fishCount;
    this.board.picture = this.boardSpriteFrameList[isReady ? 1 : 0];
    for (const node of this.awardList) node.active = !isReady;
    for (const node of this.aniNodeList) node.active = isReady;
    this.awardLabel.active &&= showsStage();
    if (isReady) void this.showStage();
    bus.emit(ConstantVals.ENOUGH_LOTTERY, isReady);
    bus.emit(ConstantVals.CAN_GET_AWARD, isReady);
    return isNews;
  }

  private showValue(value: number, atOnce: boolean) {
    const { awardPoolLabel: label } = this;
    const gain = value - this.value;
    this.value = value;
    label.stop();
    if (atOnce || gain <= 0) label.text = value;
    else label.run(countUp(value, secondsToCount(gain)));
  }

  private async showStage() {
    const stage = reachedBy(this.value, await this.alive(getStages()));
    setWords(this.awardLabel, stage < 0 ? '' : `lottery_stage${stage + 1}`);
  }
}
