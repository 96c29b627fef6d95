// The sum that a boss pays, such as those of the tribal war: the sea turns dark, the sum counts up, and the player can't
// fire until it has gone.

import { BulletPause } from '../../../core/popups/BulletPause';
import { AudioManager } from '../../../core/sound/AudioManager';
import { delay, fadeOut, played } from '../../../engine/motion';
import type { Item } from '../../../engine/node';
import { greatSum } from '../effects/winnings';

/** Seconds in which the sum counts up, stays, and fades. */
const [COUNTS, READ, GOES] = [2.4, 1.7, 0.3];

export class TribalWin extends BulletPause {
  /** The boss, above the sum. */
  readonly above!: () => Item;

  /** `below`: the multiples that the sum is made of, if it has any. Resolves when the sum has gone. */
  init(sum: number, below?: string) {
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    this.node.put(greatSum(sum, { seconds: COUNTS, above: this.above(), below }));
    return played(this.node, delay(COUNTS + READ), fadeOut(GOES));
  }
}
