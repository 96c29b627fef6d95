// The chief in the sea: the ground shakes when he lands, and again when he falls.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { SWELLS_TO } from '../falling';
import { NUMBERED, StagedFish } from '../StagedFish';
import { loadWorths } from '../warheadShow';

export class ChiefFish extends StagedFish {
  protected override readonly acts = NUMBERED;
  protected override readonly light = 'red';

  /** His gallery tells from its first moment what the warheads in it are worth. */
  override subStart() {
    super.subStart();
    void loadWorths();
  }

  override growsTo() {
    return SWELLS_TO;
  }

  protected override happens(event: string) {
    bus.emit(ConstantVals.SHAKE_BG_ANIM, event);
  }
}
