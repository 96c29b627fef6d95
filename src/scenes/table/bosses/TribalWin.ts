// The great win of a tribal boss: the sea goes dark behind it, its sum counts up, and the own cannon waits until it has passed.

import { BulletPause } from '../../../core/popups/BulletPause';
import { AudioManager } from '../../../core/sound/AudioManager';
import { delay, fadeOut, played } from '../../../engine/motion';
import type { Item } from '../../../engine/node';
import { greatSum } from '../effects/winnings';

/** Seconds that it counts, can be read, and takes to go. */
const [COUNTS, READ, GOES] = [2.4, 1.7, 0.3];

export class TribalWin extends BulletPause {
  /** Who pays, above the sum. */
  readonly above!: () => Item;

  /** Below the sum stands how it has come about. Ends when it has passed. */
  init(sum: number, below: string) {
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    this.node.put(greatSum(sum, { seconds: COUNTS, above: this.above(), below }));
    return played(this.node, delay(COUNTS + READ), fadeOut(GOES));
  }
}
