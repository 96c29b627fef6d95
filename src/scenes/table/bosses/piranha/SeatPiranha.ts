// One of the piranhas before a seat. It snaps at the seat's gold, and explodes when it is caught.

import { ConstantVals } from '#core/base/ConstantVals';
import type { ClientFish } from '#core/fish/FishDataTransfer';
import { bus } from '#engine/events';
import { DEGREE } from '#engine/geometry';
import { placeOf } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { burstOn } from '../../sea/fireworks';
import { PiranhaAnim } from './PiranhaAnim';
import { chairAndSlot, toCannon } from './seats';
import { goldenPiranha } from './species';

/** Radius of the light in which it turns golden. */
const TURNS = 60;
/** Cosine from which on a picture that is turned to the left would lie on its back. */
const UPSIDE_DOWN = 0.1;

export class SeatPiranha extends Fish {
  private bites?: PiranhaAnim;

  /** One that has bitten gold off turns golden where it is. */
  private get isGolden() {
    return this.fishData.iFishType === goldenPiranha.type;
  }

  /** The three piranhas of a seat appear one after the other. */
  override initParams(fish: ClientFish) {
    super.initParams(fish);
    if (this.isGolden) return;
    this.fishNode.active = false;
    const [, slot] = chairAndSlot(fish.position);
    this.scheduleOnce(() => this.fishNode.place({ active: true }), slot * 0.5);
  }

  override subStart() {
    this.bites = this.fishNode.addComponent(new PiranhaAnim(this));
    if (this.isGolden) burstOn(this, { radius: TURNS, isBehind: true });
  }

  /** It keeps an eye on the cannon. */
  override lateUpdate() {
    if (this.isDie) return;
    const angle = toCannon(this);
    const size = this.bites?.size ?? 1;
    this.fishNode.place({ angle, scale: [-size, Math.cos(angle * DEGREE) < -UPSIDE_DOWN ? -size : size] });
    // it doesn't come out of the haze a second time: whoever reads of his loss sees the thief
    if (this.isGolden) this.node.place({ opacity: 255, scale: 1 });
  }

  override playFishExplode(...how: Parameters<Fish['playFishExplode']>) {
    super.playFishExplode(...how);
    const [, , share] = how;
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, placeOf(this), 'boom_n2', share);
  }
}
