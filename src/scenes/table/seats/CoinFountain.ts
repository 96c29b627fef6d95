// A fountain of coins above the player's own cannon, when he has unlocked a cannon or got gold as help. His balance climbs with
// each coin that lands.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { GameUtil } from '#core/player/GameUtil';
import type { Hold } from '#core/player/heldBack';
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
  /** The gold that they bring, and each of them. */
  private gain?: Hold;
  private share = 0;
  /** Seconds since the last coin. */
  private waited = 0;

  /** Starts a new fountain, as large as for this amount. Coins in the air still land. `gain`: what the balance leaves out until then. */
  playGold(amount: number, gain?: Hold) {
    this.goldPool ??= this.node.put(this.effectGold());
    this.index = 0;
    this.countNum = Math.ceil(amount / WORTH);
    this.gain?.release(); // an earlier fountain ends here
    this.gain = gain;
    this.share = Math.ceil((gain?.amount(ITEM.gold) ?? 0) / this.countNum);
  }

  override update(dt: number) {
    if (this.index >= this.countNum) return;
    this.waited += dt;
    while (this.waited >= FOLLOWS && this.index < this.countNum) {
      this.waited -= FOLLOWS;
      this.leap();
    }
  }

  private leap() {
    const { seconds, way } = leapTo(this.index % 2 ? 1 : -1);
    this.goldPool?.throw(0, seconds, way);
    const { gain, share } = this;
    const land = () => {
      gain?.release({ [ITEM.gold]: share });
      bus.emit(ConstantVals.GOLD_RETURN_CIRCLE, GameUtil.instance.myChairId);
    };
    frame.after(seconds, land, this);
    this.index++;
  }
}
