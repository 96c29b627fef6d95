// What a cannon wears changes one thing at a time: a skin that loads, or the free gun for as long as it stays. Whatever comes
// meanwhile waits for its turn, and nothing is forgotten.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { bus } from '../../../engine/events';
import { barrelLook, loadSkins } from '../../../features/cannons/skins/skins';
import type { Battery } from './Battery';
import type { GatlingRun } from './Gatling';

/** A skin, or a run of the free gun. */
type Change = number | GatlingRun;

export class BarrelSwitch {
  isSwitching = false;
  /** It wears its first skin. */
  finishedInit = false;
  /** The last skin that it wore; it comes back when the free gun leaves. */
  private oldSkinId = 0;
  private readonly refreshBatteryQueue: Change[] = [];

  constructor(private readonly battery: Battery) {}

  /** True when this one may begin now; else it will be called again when it is due. */
  begins(change: Change) {
    const isFree = !this.isSwitching;
    if (!isFree) this.refreshBatteryQueue.push(change);
    this.isSwitching = true;
    return isFree;
  }

  /** Wears another skin; as soon as the table of skins is there, the right one. */
  async refreshBattery(skin: number) {
    if (!this.begins(skin)) return;
    const { battery } = this;
    battery.barrel.skin = barrelLook(skin);
    await battery.alive(loadSkins());
    battery.barrel.skin = barrelLook(skin);
    this.oldSkinId = skin;
    this.isSwitching = false;
    this.finishedInit = true;
    bus.emit(`${ConstantVals.LAZY_SWITCH_TO_GATLING}${battery.chairId}`);
    if (!this.isSwitching) this.doNextSwitchOperation();
  }

  /** The free gun has left: the old skin returns before anything that has waited. */
  gatlingLeaves() {
    this.isSwitching = false;
    void this.refreshBattery(this.oldSkinId);
  }

  private doNextSwitchOperation() {
    const next = this.refreshBatteryQueue.shift();
    if (typeof next === 'number') return void this.refreshBattery(next);
    if (!next) return;
    bus.emit(ConstantVals.SHOW_GATLING_SCORE_PANEL, next.chairId, next.gotScore);
    this.battery.gatling.switchToGatling(next);
  }
}
