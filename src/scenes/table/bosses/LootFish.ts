// Fish that carry a sack of coins, which bursts when they are caught.
import { delay, leave, sequence } from '#engine/motion';
import { fountain } from '../effects/winnings';
import { Fish } from '../sea/Fish';

/** Coins that fly out when the sack bursts. */
const SACK_HOLDS = 26;

export abstract class LootFish extends Fish {
  /** How far the sack is above the middle of the fish. */
  protected abstract readonly sack: number;

  /** The sack bursts, and its coins fly out. */
  protected spill() {
    const { node, sack } = this;
    const coins = fountain(0, [0.4, 0.7]);
    node.parent!.put(coins.node).at(node.x, node.y + sack, { z: node.zIndex - 1 });
    coins.burst(SACK_HOLDS);
    coins.node.run(sequence(delay(2.5), leave()));
  }
}
