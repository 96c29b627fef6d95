// The unicorn in the sea.
import { AudioManager } from '#core/sound/AudioManager';
import { ClassicBoss } from '../ClassicBoss';

export class UnicornFish extends ClassicBoss {
  override die() {
    AudioManager.instance.playEffect(AudioManager.unicorn_dies);
    super.die();
  }
}
