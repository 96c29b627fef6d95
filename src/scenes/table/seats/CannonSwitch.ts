// Changes the look of a cannon one step at a time: a new skin, which has to load, or the free gun, which stays for a
// while. Changes that come in between wait in a queue.

import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { cannonLook, loadSkins } from '#features/cannons/skins/skins';
import type { GatlingRun } from './Gatling';
import type { SeatCannon } from './SeatCannon';

/** The number of a skin, or a run of the free gun. */
type Change = number | GatlingRun;

export class CannonSwitch {
  isSwitching = false;
  /** The first skin is on. */
  finishedInit = false;
  /** The last skin, which comes back when the free gun leaves. */
  private oldSkinId = 0;
  private readonly waitingChanges: Change[] = [];

  constructor(private readonly cannon: SeatCannon) {}

  /** Whether this change may begin now. If not, it is queued and started later. */
  begins(change: Change) {
    const isFree = !this.isSwitching;
    if (!isFree) this.waitingChanges.push(change);
    this.isSwitching = true;
    return isFree;
  }

  /** Puts a skin on: first by what is known, and again once the table of skins has loaded. */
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

  /** The free gun has left: the old skin comes back before any queued change. */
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
