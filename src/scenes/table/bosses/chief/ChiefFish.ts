// The chief in the sea: the ground shakes when he lands, and again when he falls.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { halt } from '../../sea/deaths';
import { NUMBERED, StagedFish } from '../StagedFish';

export class ChiefFish extends StagedFish {
  protected override readonly acts = NUMBERED;
  protected override readonly light = 'red';
  protected override readonly coming = 'game/tribe_chief/fish809_appear';
  protected override readonly escaped = 'game/tribe_chief/fish809_leave';

  /** His fall is all that is seen and heard. */
  override deadAnimation() {
    halt(this);
    this.die();
  }

  protected override happens(event: string) {
    bus.emit(ConstantVals.SHAKE_BG_ANIM, event);
    if (event === 'screen_shake_die') frame.after(0.005, () => this.happens('screen_shake_down'), this);
  }
}
