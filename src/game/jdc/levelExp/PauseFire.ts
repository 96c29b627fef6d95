// The base of pop-ups that must not let the own cannon go on shooting behind them.
import { bus } from '../../../engine/events';
import { ConstantVals } from '../../../util/ConstantVals';
import { GameUtil } from '../../../util/GameUtil';
import { MyCommonpent } from '../../../util/MyCommonpent';

/** Those that are open and have stopped the fire. */
const open = new Set<PauseFire>();
/** Skills used themselves until the first of them came. */
let skillAuTo = false;

export class PauseFire extends MyCommonpent {
  /** This one has switched the auto fire off. */
  private closeSendAuToFire = false;

  /** Called once, when the pop-up opens. */
  protected stopFire() {
    const { instance } = GameUtil;
    bus.emit(ConstantVals.STOP_FIRE);
    bus.emit(ConstantVals.STOP_AUTO_SKILL);
    if (instance.isInAuToFire) {
      this.closeSendAuToFire = true;
      bus.emit(ConstantVals.AUTO_FIRE_OPEN); // turns it over: now it is off
    }
    if (instance.getSkillAutoFire() === 'on') {
      instance.setSkillAuToFire('off');
      skillAuTo = true;
    }
    open.add(this);
  }

  override onDestroy() {
    open.delete(this);
    this.continueFire();
    super.onDestroy();
  }

  /** The last one to close brings back what was switched off. */
  private continueFire() {
    if (open.size) return;
    if (skillAuTo) GameUtil.instance.setSkillAuToFire('on');
    skillAuTo = false;
    if (this.closeSendAuToFire) bus.emit(ConstantVals.AUTO_FIRE_OPEN);
  }
}
