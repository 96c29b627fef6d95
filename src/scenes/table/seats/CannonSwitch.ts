// What a cannon wears changes one thing at a time: a skin that loads, or the free gun for as long as it stays. Whatever comes
// meanwhile waits for its turn, and nothing is forgotten.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { bus } from '../../../engine/events';
import { cannonLook, loadSkins } from '../../../features/cannons/skins/skins';
import type { GatlingRun } from './Gatling';
import type { SeatCannon } from './SeatCannon';

/** A skin, or a run of the free gun. */
type Change = number | GatlingRun;

export class CannonSwitch {
  isSwitching = false;
  /** It wears its first skin. */
  finishedInit = false;
  /** The last skin that it wore; it comes back when the free gun leaves. */
  private oldSkinId = 0;
  private readonly waitingChanges: Change[] = [];

  constructor(private readonly cannon: SeatCannon) {}

  /** True when this one may begin now; else it will be called again when it is due. */
  begins(change: Change) {
    const isFree = !this.isSwitching;
    if (!isFree) this.waitingChanges.push(change);
    this.isSwitching = true;
    return isFree;
  }

  /** Wears another skin; as soon as the table of skins is there, the right one. */
  async wearSkin(skin: number) {
    if (!this.begins(skin)) return;
    const { cannon } = this;
    cannon.figure.skin = cannonLook(skin);
    await cannon.alive(loadSkins());
    cannon.figure.skin = cannonLook(skin);
    this.oldSkinId = skin;
    this.isSwitching = false;
    this.finishedInit = true;
    bus.emit(`${ConstantVals.LAZY_SWITCH_TO_GATLING}${cannon.chairId}`);
    if (!this.isSwitching) this.doNextSwitchOperation();
  }

  /** The free gun has left: the old skin returns before anything that has waited. */
  gatlingLeaves() {
    this.isSwitching = false;
    void this.wearSkin(this.oldSkinId);
  }

  private doNextSwitchOperation() {
    const next = this.waitingChanges.shift();
    if (typeof next === 'number') return void this.wearSkin(next);
    if (!next) return;
    bus.emit(ConstantVals.SHOW_GATLING_SCORE_PANEL, next.chairId, next.gotScore);
    this.cannon.gatling.switchToGatling(next);
  }
}
