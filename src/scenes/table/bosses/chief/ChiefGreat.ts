// The sum that the chief pays to the player, with the chief above it.

import { BulletPause } from '#core/popups/BulletPause';
import { character } from '#ui/table';
import type { Prize } from '../../effects/Prize';
import { greatSum } from '../../effects/winnings';

/** Seconds in which the sum counts up. */
const COUNTS = 3.5;
/** Seconds for which it is shown then. */
const SUM_READ = 1.5;

export class ChiefGreat extends BulletPause {
  /** Resolves when the player has read the sum. */
  show({ fish, hub }: Prize) {
    this.node.put(greatSum(fish.fishScore, { seconds: COUNTS, rolls: true, above: character('chief', 290).at(0, 84) }));
    return hub.pause(COUNTS + SUM_READ);
  }
}
