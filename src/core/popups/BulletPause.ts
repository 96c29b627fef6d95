// The base of pop-ups that keep the own cannon from firing for as long as they are there: nobody pays for shots that he does not see.
import { PauseFire } from './PauseFire';

export class BulletPause extends PauseFire {
  override onLoad() {
    super.onLoad();
    this.stopFire();
  }
}
