// The base of pop-ups that keep the own cannon from firing from a moment that they choose. Most do so as long as they are open:
// `BulletPause`.

import { bus } from '#engine/events';
import { ConstantVals } from '../base/ConstantVals';
import { MyComponent } from '../base/MyComponent';
import { GameUtil } from '../player/GameUtil';
import { fireStops } from './fireStops';

/** Those that are open and have stopped the fire. */
const open = new Set<PauseFire>();
/** Skills used themselves until the first of them came. */
let skillAuTo = false;

export class PauseFire extends MyComponent {
  /** Called once, when the pop-up opens. Automatic fire waits, and goes on when the last of them has closed. */
  protected stopFire() {
    const { instance } = GameUtil;
    bus.emit(ConstantVals.STOP_FIRE);
    bus.emit(ConstantVals.STOP_AUTO_SKILL);
    if (instance.getSkillAutoFire() === 'on') {
      instance.setSkillAutoFire('off');
      skillAuTo = true;
    }
    open.add(this);
    fireStops.hold(this);
  }

  override onDestroy() {
    open.delete(this);
    fireStops.release(this);
    if (!open.size) {
      if (skillAuTo) GameUtil.instance.setSkillAutoFire('on');
      skillAuTo = false;
    }
    super.onDestroy();
  }
}
