// A fountain of coins above the player's own cannon, when he has unlocked a cannon or got gold as help.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Prefab } from '#engine/prefab';
import type { Flyers } from '#ui/table';
import { leapTo } from './coinLeap';

/** Gold that one coin stands for. */
const WORTH = 100;
/** Seconds between two coins. */
const FOLLOWS = 0.016;

export class CoinFountain extends MyComponent {
  readonly effectGold!: Prefab<Flyers>;
  /** All coins in the air. Created for the first fountain, and used again for the next ones. */
  private goldPool?: Flyers;
  /** How many coins have been thrown. */
  private index = 0;
  /** How many there will be. */
  private countNum = 0;
  /** Seconds since the last coin. */
  private waited = 0;

  /** Starts a new fountain for this amount. Coins in the air still land. */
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
