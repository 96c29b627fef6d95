// The base of pop-ups that cover the sea. As long as they are there, the own cannon rests, and its shots wait where they are: nobody
// pays for shots that he does not see, or wins what he has not seen die.
import { PauseFire } from './PauseFire';

export class BulletPause extends PauseFire {
  override onLoad() {
    super.onLoad();
    this.stopFire(true);
  }
}
