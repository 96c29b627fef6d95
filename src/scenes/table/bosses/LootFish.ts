// Fish that carry a sack of coins, which bursts when they are caught.
import { delay, leave, sequence } from '#engine/motion';
import { fountain } from '../effects/winnings';
import { Fish } from '../sea/Fish';
import { burstOn } from '../sea/fireworks';

/** Coins that fly out when the sack bursts. */
const SACK_HOLDS = 26;

export abstract class LootFish extends Fish {
  /** Place of the sack while the fish swims to the left. */
  protected abstract readonly sack: readonly [x: number, y: number];

  /** The explosion is behind the fish, at its sack. */
  override playFishExplode() {
    const [x, y] = this.sack;
    burstOn(this, { x: x * Math.sign(this.fishNode.scaleX), y, radius: 80, isBehind: true });
  }

  /** The sack bursts, and its coins fly out. */
  protected spill() {
    const { node, sack } = this;
    const coins = fountain(0, [0.4, 0.7]);
    node.parent!.put(coins.node).at(node.x, node.y + sack[1], { z: node.zIndex - 1 });
    coins.burst(SACK_HOLDS);
    coins.node.run(sequence(delay(2.5), leave()));
  }
}
