// One of the piranhas that sit before the seats: it bursts when it is caught.
import { ConstantVals } from '../../../base/ConstantVals';
import { bus } from '../../../engine/events';
import { placeOf } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';

export class SeatPiranha extends Fish {
  override playFishExplode(...how: Parameters<Fish['playFishExplode']>) {
    super.playFishExplode(...how);
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, placeOf(this), 'boom_n2');
  }
}
