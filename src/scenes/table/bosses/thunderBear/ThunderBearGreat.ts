// The sum of gold that the thunder bear pays to the player.

import { BulletPause } from '#core/popups/BulletPause';
import type { Node } from '#engine/node';

/** Seconds until the whole sum is shown. */
const ROLLS = 7;

export class ThunderBearGreat extends BulletPause {
  /** Creates the show, which counts up to a sum in so many seconds. */
  readonly feast!: (sum: number, seconds: number) => Node;

  init(sum: number) {
    this.node.put(this.feast(sum, ROLLS));
  }
}
