// What the thunder bear has paid, over its winner's seat.

import { PauseFire } from '../../../../core/popups/PauseFire';
import type { Label } from '../../../../engine/text/label';

export class ThunderTurntable extends PauseFire {
  readonly label!: Label;

  /** The own cannon waits for what is still to come. */
  init(sum: number, isOwn = false) {
    this.label.text = sum;
    if (isOwn) this.stopFire();
  }
}
