// The base of pop-ups that keep the own cannon from firing from a moment that they choose. Most do so as long as they are open:
// `BulletPause`.

import { bus } from '#engine/events';
import { ConstantVals } from '../base/ConstantVals';
import { MyComponent } from '../base/MyComponent';
import { fireStops } from './fireStops';

export class PauseFire extends MyComponent {
  /** Called once, when the pop-up opens. Automatic fire and skills wait, and go on when the last of them has closed. */
  protected stopFire() {
    bus.emit(ConstantVals.STOP_FIRE);
    bus.emit(ConstantVals.STOP_AUTO_SKILL);
    fireStops.hold(this);
  }

  override onDestroy() {
    fireStops.release(this);
    super.onDestroy();
  }
}
