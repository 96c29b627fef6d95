// One of the piranhas before a seat. It snaps at the seat's gold, and explodes when it is caught.

import { ConstantVals } from '#core/base/ConstantVals';
import type { ClientFish } from '#core/fish/FishDataTransfer';
import { bus } from '#engine/events';
import { placeOf } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { PiranhaAnim } from './PiranhaAnim';
import { bigOne, chairAndSlot } from './seats';

export class SeatPiranha extends Fish {
  /** The three piranhas of a seat appear one after the other. */
  override initParams(fish: ClientFish) {
    super.initParams(fish);
    this.fishNode.active = false;
    const [, slot] = chairAndSlot(fish.position);
    this.scheduleOnce(() => this.fishNode.place({ active: true }), slot * 0.5);
  }

  /** The big piranha has been caught, and this one will die in a moment. */
  get isBigPiranhaDie() {
    return bigOne.isBigPiranhaDying;
  }

  override checkAttack() {
    return !this.isBigPiranhaDie;
  }

  override subStart() {
    this.fishNode.addComponent(new PiranhaAnim(this));
  }

  override playFishExplode(...how: Parameters<Fish['playFishExplode']>) {
    super.playFishExplode(...how);
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, placeOf(this), 'boom_n2');
  }
}
