// The base of pop-ups that keep the own cannon from firing from a moment that they choose. Most do so as long as they are open:
// `BulletPause`.

import { bus } from '#engine/events';
import { ConstantVals } from '../base/ConstantVals';
import { MyComponent } from '../base/MyComponent';
import { GameUtil } from '../player/GameUtil';
import { fireStops } from './fireStops';

export class PauseFire extends MyComponent {
  /** Those that are open and have stopped the fire. */
  static openUIList: PauseFire[] = [];
  /** Locks fired by themselves until the first of them came. */
  private static skillAuTo = false;

  /** How many these are. */
  static checkOpen() {
    return PauseFire.openUIList.length;
  }

  /** Called once, when the pop-up opens. Automatic fire and skills wait, and go on when the last of them has closed. */
  protected stopFire() {
    const { instance } = GameUtil;
    bus.emit(ConstantVals.STOP_FIRE);
    bus.emit(ConstantVals.STOP_AUTO_SKILL);
    if (instance.getSkillAutoFire() === 'on') {
      instance.setSkillAutoFire('off');
      PauseFire.skillAuTo = true;
    }
    PauseFire.openUIList.push(this);
    fireStops.hold(this);
  }

  override onDestroy() {
    PauseFire.openUIList = PauseFire.openUIList.filter((popUp) => popUp !== this);
    if (!PauseFire.checkOpen()) this.continueFire();
    super.onDestroy();
  }

  private continueFire() {
    if (PauseFire.skillAuTo) GameUtil.instance.setSkillAutoFire('on');
    PauseFire.skillAuTo = false;
  }
}
