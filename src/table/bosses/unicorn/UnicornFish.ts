// The unicorn in the sea.
import { AudioManager } from '../../../sound/AudioManager';
import { ClassicBoss } from '../ClassicBoss';

export class UnicornFish extends ClassicBoss {
  override die() {
    AudioManager.instance.playEffect(AudioManager.crit_dead);
    super.die();
  }
}
