// The bar that counts down how long a boss stays in the sea. It always calculates from the server's clock, so it stays
// right even if the page hangs.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { minutesAndSeconds, secondsLeft } from '#core/player/countDown';
import type { Component } from '#engine/component';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { call, delay, moveTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';
import type { Label } from '#engine/text/label';

declare module '#engine/events' {
  interface Payloads {
    BOSS_APPEAR_TASK: [fishId: string];
    BOSS_DISAPPEAR_TASK: [fishId: string];
    BOSS_FISH_DISAPPEAR: [fishId: string];
    PIRANHA_DISAPPEAR: [fishId: string];
    playFishMusic: [fishId: string];
    showFishPosition: [fishId: string];
  }
}

/** Seconds in which a bar slides in or out. */
const SLIDES = 0.5;
/** Most milliseconds between two quick taps. */
const QUICK = 500;
/** Seconds between two sayings of the boss. */
const SPEAKS_EVERY = 10;
/** Seconds after the opening of the bar in which he says nothing. */
const SILENT_FIRST = 5;
/** How far from the upper edge things stand that move closer to it below a bar. */
const MARGIN = 6;

/** All bars, from the top down. */
let bars: readonly BossCountDownBar[] = [];
/** The height of all bars together, with those that still slide out. */
let heightTaken = 0;

/**
 * How far bars reach down from the upper edge. Other things at the upper edge move down by so much, even while a bar
 * still slides out.
 */
export const heightOfBars = () => heightTaken;
/** The same for things that stand a little away from the edge. */
export const belowBars = () => Math.max(0, heightTaken - MARGIN);

/** Calls `comeBack` when a bar has slid out. For things that made room for it. */
export const afterBars = (comeBack: () => void, owner: Component) => frame.after(SLIDES, comeBack, owner);

/** The bar that is sliding out. */
let leaving: BossCountDownBar | undefined;

export class BossCountDownBar extends MyComponent {
  readonly countDownLabel!: Label;
  /** The visible part. It waits above the screen, by its own height. */
  readonly countDownBg!: Node;
  protected fishId = '';
  /** The bar takes the place of the tasks at the table. */
  protected readonly hidesTasks: boolean = true;
  private bornTime = 0;
  private lifeTime = 0;
  private counter = 0;
  private lastTouchTime = 0;
  /** Seconds that were left when the bar opened. */
  private first = 0;
  private waitsAt = 0;

  /** `bornTime` is a server time in milliseconds; `lifeTime` is in seconds. */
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

  /** For developers: ten quick taps show where the boss is. */
  tapped() {
    const now = platform.now();
    const isQuick = !this.lastTouchTime || now - this.lastTouchTime < QUICK;
    this.counter = isQuick ? this.counter + 1 : 0;
    this.lastTouchTime = now;
    if (this.counter >= 10) bus.emit('showFishPosition', this.fishId);
  }

  private enterAnim() {
    if (this.hidesTasks) bus.emit(ConstantVals.BOSS_APPEAR_TASK, this.fishId);
    this.waitsAt = this.countDownBg.y;
    if (leaving) leaving.countDownBg.active = false; // two bars would overlap
    // the new bar comes from above, and must not cross the others, not even one that is still sliding in
    const [below] = bars;
    if (below) this.countDownBg.y = Math.max(this.waitsAt, below.countDownBg.y + below.countDownBg.height);
    bars = [this, ...bars];
    heightTaken += this.countDownBg.height;
    settle();
  }

  /** Slides to a row; row 0 is above the edge of the screen. */
  slide(row: number) {
    const { countDownBg, waitsAt } = this;
    countDownBg.stop();
    countDownBg.run(moveTo(SLIDES, countDownBg.x, waitsAt - row * countDownBg.height));
  }

  /** The boss has gone. */
  protected exitAnim() {
    if (bars[0] === this) leaving = this;
    else this.countDownBg.active = false; // it would cross the bars above it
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

  /**
   * Takes the bar out of its row, and moves the bars below it up. `onDestroy` calls this, too, so the tasks always come
   * back.
   */
  private leaveRow() {
    if (!bars.includes(this)) return;
    bars = bars.filter((bar) => bar !== this);
    if (this.hidesTasks) bus.emit(ConstantVals.BOSS_DISAPPEAR_TASK, this.fishId);
    const { height } = this.countDownBg;
    frame.after(SLIDES, () => (heightTaken -= height));
    settle();
  }

  /** Called every second, for bars that show more than the time. */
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
