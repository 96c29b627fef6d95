// The two-headed dragon in the sea.
import { AudioManager } from '../../../sound/AudioManager';
import { Fish } from '../../sea/Fish';

export class ShuangTouLong extends Fish {
  override die() {
    AudioManager.stopBg();
    super.die();
  }
}
