// What the thunder bear has paid, over its winner's seat.
import type { Label } from '../../../engine/text/label';
import { PauseFire } from '../../levels/PauseFire';

export class ThunderTurntable extends PauseFire {
  readonly label!: Label;

  /** The own cannon waits for what is still to come. */
  init(sum: number, isOwn = false) {
    this.label.text = sum;
    if (isOwn) this.stopFire();
  }
}
