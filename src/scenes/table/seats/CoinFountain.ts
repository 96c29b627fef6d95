// The fountain of coins above the own cannon, when its player has got something great.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { GameUtil } from '../../../core/player/GameUtil';
import { bus } from '../../../engine/events';
import { frame } from '../../../engine/frame';
import type { Prefab } from '../../../engine/prefab';
import type { Flyers } from '../../../ui/table';
import { leapTo } from '../effects/fountain';

/** One coin stands for so much. */
const WORTH = 100;
/** Seconds from one coin to the next. */
const FOLLOWS = 0.016;

export class CoinFountain extends MyComponent {
  readonly effectGold!: Prefab<Flyers>;
  /** All coins in the air: made for the first fountain, and kept for the next. */
  private goldPool?: Flyers;
  /** Coins that have leapt, and those that will. */
  private index = 0;
  private countNum = 0;
  /** Seconds since the last one. */
  private waited = 0;

  /** Begins anew with this amount; what is in the air already still lands. */
  playGold(amount: number) {
    this.goldPool ??= this.node.put(this.effectGold());
    this.index = 0;
    this.countNum = Math.ceil(amount / WORTH);
  }

  override update(dt: number) {
    if (this.index >= this.countNum) return;
    this.waited += dt;
    for (; this.waited >= FOLLOWS && this.index < this.countNum; this.waited -= FOLLOWS) this.leap();
  }

  private leap() {
    const { seconds, way } = leapTo(this.index % 2 ? 1 : -1);
    this.goldPool?.throw(0, seconds, way);
    frame.after(seconds, () => bus.emit(ConstantVals.GOLD_RETURN_CIRCLE, GameUtil.instance.myChairId), this);
    this.index++;
  }
}
