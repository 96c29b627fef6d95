// The badge above the winner's seat with the thunder bear's gold.

import { PauseFire } from '../../../../core/popups/PauseFire';
import type { Label } from '../../../../engine/text/label';

export class ThunderTurntable extends PauseFire {
  readonly label!: Label;

  /** `isOwn` also keeps the player from firing, since his game for points follows. */
  init(sum: number, isOwn = false) {
    this.label.text = sum;
    if (isOwn) this.stopFire();
  }
}
