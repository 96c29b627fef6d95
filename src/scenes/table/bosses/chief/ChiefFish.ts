// The chief in the sea: the ground shakes when he lands, and again when he falls.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { StagedFish } from '../StagedFish';

export class ChiefFish extends StagedFish {
  protected readonly acts = { appear: '1_appear', idle: '2_idle', leave: '3_disappear', die: '4_die' };
  protected override readonly light = 'red';

  override subStart() {
    super.subStart();
    this.herald('game/tribe_chief/fish809_appear');
  }

  protected override happens(event: string) {
    bus.emit(ConstantVals.SHAKE_BG_ANIM, event);
  }

  override leave() {
    super.leave();
    this.display('game/tribe_chief/fish809_leave');
  }
}
