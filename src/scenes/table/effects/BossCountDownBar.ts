// The bar that slides in while a boss is on the sea and counts down how long it stays. It reckons anew from the server's
// clock each time, so nothing that holds up the page can put it wrong.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { minutesAndSeconds, secondsLeft } from '../../../core/player/countDown';
import { turns } from '../../../core/popups/turns';
import type { Component } from '../../../engine/component';
import { bus } from '../../../engine/events';
import { frame } from '../../../engine/frame';
import { call, delay, moveTo, sequence } from '../../../engine/motion';
import type { Node } from '../../../engine/node';
import { platform } from '../../../engine/platform';
import type { Label } from '../../../engine/text/label';

declare module '../../../engine/events' {
  interface Payloads {
    BOSS_APPEAR_TASK: [fishId: string];
    BOSS_DISAPPEAR_TASK: [fishId: string];
    BOSS_FISH_DISAPPEAR: [fishId: string];
    PIRANHA_DISAPPEAR: [fishId: string];
    playFishMusic: [fishId: string];
    showFishPosition: [fishId: string];
  }
}

/** Seconds in which it comes, and in which it leaves its place. */
export const SLIDES = 0.5;
/** Milliseconds between two quick taps. */
const QUICK = 500;
/** The boss speaks every ten seconds, but not in the first five. */
const [SPEAKS_EVERY, SILENT_FIRST] = [10, 5];

/** All that are there, from the upper edge down. */
let bars: readonly BossCountDownBar[] = [];
/** Whatever else hangs from the upper edge hangs so much lower, also while one of them leaves. */
export const heightOfBars = () => heightTaken;
/** The same for what keeps away from the edge a little: below a bar, things move closer together. */
export const belowBars = () => Math.max(0, heightTaken - MARGIN);
const MARGIN = 6;
let heightTaken = 0;
/** Whatever has made room for a bar comes back when that has left its place, and its boss has been seen dying. */
export function afterBars(comeBack: () => void, owner: Component) {
  frame.after(SLIDES, () => (turns.isStaged() ? afterBars(comeBack, owner) : comeBack()), owner);
}

/** Slides back above the edge. */
let leaving: BossCountDownBar | undefined;

export class BossCountDownBar extends MyComponent {
  readonly countDownLabel!: Label;
  /** All that is seen: it waits above its place by its own height. */
  readonly countDownBg!: Node;
  protected fishId = '';
  /** Tasks at the table give way to it. */
  protected readonly goesFirst: boolean = true;
  private bornTime = 0;
  private lifeTime = 0;
  private counter = 0;
  private lastTouchTime = 0;
  /** What was left when it opened. */
  private first = 0;
  private waitsAt = 0;

  /** `bornTime` is the server's, in milliseconds; `lifeTime` is in seconds. */
  setContent(bornTime: number, lifeTime: number, fishId: string) {
    Object.assign(this, { bornTime, lifeTime, fishId });
    this.regEventOnce(`${ConstantVals.REMOVE_BOSS_COUNTDOWN}${fishId}`, this.exitAnim);
    this.regEvent(ConstantVals.GAME_EVENT_SHOW, this.tick);
    this.regEvent(ConstantVals.GAME_NET_CUTDOWN, () => this.node.destroy());
    this.first = Math.max(1, this.left);
    this.countDownLabel.text = minutesAndSeconds(this.first);
    this.enterAnim();
    this.schedule(this.tick, 1);
  }

  private get left() {
    return secondsLeft(this.bornTime, this.lifeTime);
  }

  private readonly tick = () => {
    const { left, fishId } = this;
    if (left <= 0) return this.timeIsUp();
    this.passes(left);
    const speaks = left % SPEAKS_EVERY === 0 && Math.abs(left - this.first) > SILENT_FIRST;
    if (speaks) bus.emit('playFishMusic', fishId);
    this.countDownLabel.text = minutesAndSeconds(left);
  };

  /** For developers: ten quick taps tell where the boss is. */
  tapped() {
    const now = platform.now();
    const isQuick = !this.lastTouchTime || now - this.lastTouchTime < QUICK;
    this.counter = isQuick ? this.counter + 1 : 0;
    this.lastTouchTime = now;
    if (this.counter >= 10) bus.emit('showFishPosition', this.fishId);
  }

  private enterAnim() {
    if (this.goesFirst) bus.emit(ConstantVals.BOSS_APPEAR_TASK, this.fishId);
    this.waitsAt = this.countDownBg.y;
    if (leaving) leaving.countDownBg.active = false; // they would meet
    // it comes from above, and passes nobody: not even one that has only just begun to come
    const [below] = bars;
    if (below) this.countDownBg.y = Math.max(this.waitsAt, below.countDownBg.y + below.countDownBg.height);
    bars = [this, ...bars];
    heightTaken += this.countDownBg.height;
    settle();
  }

  /** To its row; 0 is above the edge. */
  slide(row: number) {
    const { countDownBg, waitsAt } = this;
    countDownBg.stop();
    countDownBg.run(moveTo(SLIDES, countDownBg.x, waitsAt - row * countDownBg.height));
  }

  /** The boss has gone. */
  protected exitAnim() {
    if (bars[0] === this) leaving = this;
    else this.countDownBg.active = false; // it would pass those above it
    this.end();
    this.slide(0);
    this.node.run(
      sequence(
        delay(SLIDES),
        call(() => this.node.destroy()),
      ),
    );
  }

  override onDestroy() {
    if (leaving === this) leaving = undefined;
    this.leaveRow();
    super.onDestroy();
  }

  /** Those below it move up; however it goes, everybody hears of it. */
  private leaveRow() {
    if (!bars.includes(this)) return;
    bars = bars.filter((bar) => bar !== this);
    if (this.goesFirst) bus.emit(ConstantVals.BOSS_DISAPPEAR_TASK, this.fishId);
    const { height } = this.countDownBg;
    frame.after(SLIDES, () => (heightTaken -= height));
    settle();
  }

  /** Each second; some have more to say. */
  protected passes(_left: number) {}

  protected timeIsUp() {
    bus.emit(ConstantVals.BOSS_FISH_DISAPPEAR, this.fishId);
    this.end();
    this.node.destroy();
  }

  private end() {
    bus.offTarget(this);
    this.unscheduleAll();
    this.leaveRow();
    this.countDownLabel.text = minutesAndSeconds(0);
  }
}

const settle = () => bars.forEach((bar, i) => void bar.slide(i + 1));
