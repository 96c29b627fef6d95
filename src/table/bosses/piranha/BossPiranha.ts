// The big piranha in the sea.
import { bus } from '../../../engine/events';
import { spin } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';

export class BossPiranha extends Fish {
  override die() {
    bus.emit('hidePiranhaPopup');
    spin(this);
  }
}
