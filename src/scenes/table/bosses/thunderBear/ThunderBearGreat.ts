// The own seat's gold for the thunder bear: the table goes dark, and the sum climbs for as long as the coins rain.

import { PauseFire } from '../../../../core/popups/PauseFire';
import { AudioManager } from '../../../../core/sound/AudioManager';
import type { Node } from '../../../../engine/node';

/** Until the whole sum is there. */
const ROLLS = 7;

export class ThunderBearGreat extends PauseFire {
  /** Counts up to a sum in so many seconds. */
  readonly feast!: (sum: number, seconds: number) => Node;

  init(sum: number) {
    this.node.put(this.feast(sum, ROLLS));
  }

  override onLoad() {
    super.onLoad();
    this.stopFire();
    AudioManager.instance.playEffect('sound/ice/great_catch');
  }
}
