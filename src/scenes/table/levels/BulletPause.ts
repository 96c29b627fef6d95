// Keeps the own cannon from firing for as long as its node is there.
import { PauseFire } from '../../../core/popups/PauseFire';

export class BulletPause extends PauseFire {
  override start() {
    this.stopFire();
  }
}
