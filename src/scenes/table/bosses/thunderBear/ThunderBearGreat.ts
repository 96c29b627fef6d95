// The sum of gold that the thunder bear pays to the player.

import { BulletPause } from '#core/popups/BulletPause';
import { AudioManager } from '#core/sound/AudioManager';
import type { Node } from '#engine/node';

/** Seconds until the whole sum is shown. */
const ROLLS = 3;

export class ThunderBearGreat extends BulletPause {
  /** Creates the show, which counts up to a sum in so many seconds; below it is what the sum is made of, so many times the shot. */
  readonly feast!: (sum: number, seconds: number, below: string, times: number) => Node;

  init(sum: number, below: string, times: number) {
    this.node.put(this.feast(sum, ROLLS, below, times));
  }

  override onLoad() {
    super.onLoad();
    AudioManager.instance.playEffect('sound/ice/great_catch');
  }
}
