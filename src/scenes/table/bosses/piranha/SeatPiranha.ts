// One of the piranhas before a seat. It snaps at the seat's gold, and explodes when it is caught.

import { ConstantVals } from '#core/base/ConstantVals';
import type { ClientFish } from '#core/fish/FishDataTransfer';
import { bus } from '#engine/events';
import { DEGREE, getAngleChange, lerp } from '#engine/geometry';
import { placeOf } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { FishTrack } from '../../sea/FishTrack';
import { burstOn } from '../../sea/fireworks';
import { PiranhaAnim } from './PiranhaAnim';
import { chairAndSlot, toCannon } from './seats';
import { goldenPiranha } from './species';

/** Radius of the light in which it turns golden. */
const TURNS = 60;
/** At rest it swims upright, and only bows so much of the way to the cannon. */
const BOWS = 0.2;
/** How it swims on the spot then: so many degrees up and down, and how many times in a second. */
const ROCKS = { angle: 6, rate: 0.55 };

export class SeatPiranha extends Fish {
  private bites?: PiranhaAnim;
  /** Seconds for which it has swum; ice holds it. */
  private swum = 0;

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

  /** It keeps an eye on the cannon, and aims at it to bite. */
  override lateUpdate(dt: number) {
    if (this.isDie) return;
    const { greed = 0, size = 1 } = this.bites ?? {};
    const { angle: towards } = toCannon(this);
    const isLeft = Math.cos(towards * DEGREE) < 0;
    const level = isLeft ? 180 : 0;
    if (!this.node.get(FishTrack)!.isPaused()) this.swum += dt;
    const rocks = ROCKS.angle * Math.sin(this.swum * ROCKS.rate * 2 * Math.PI);
    const angle = level + getAngleChange(level, towards) * lerp(BOWS, 1, greed) + rocks * (1 - greed);
    this.fishNode.place({ angle, scale: [-size, isLeft ? -size : size] });
    // it doesn't come out of the haze a second time: whoever reads of his loss sees the thief
    if (this.isGolden) this.node.place({ opacity: 255, scale: 1 });
  }

  override playFishExplode(...how: Parameters<Fish['playFishExplode']>) {
    super.playFishExplode(...how);
    const [, , share] = how;
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, placeOf(this), 'boom_n2', share);
  }
}
