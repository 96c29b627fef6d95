// One of the piranhas that sit before the seats: it snaps at the gold there, and bursts when it is caught.
import { ConstantVals } from '../../../base/ConstantVals';
import { bus } from '../../../engine/events';
import { placeOf } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { PiranhaAnim } from './PiranhaAnim';

export class SeatPiranha extends Fish {
  override subStart() {
    this.fishNode.addComponent(new PiranhaAnim(this));
  }

  override playFishExplode(...how: Parameters<Fish['playFishExplode']>) {
    super.playFishExplode(...how);
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, placeOf(this), 'boom_n2');
  }
}
