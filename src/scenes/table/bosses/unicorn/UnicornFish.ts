// The unicorn in the sea.
import { AudioManager } from '#core/sound/AudioManager';
import { ClassicBoss } from '../ClassicBoss';

const FOLDER = 'game/unicorn/unicorn_appear_disappear';

export class UnicornFish extends ClassicBoss {
  protected override readonly coming = `${FOLDER}/unicorn_appear`;
  protected override readonly escaped = `${FOLDER}/unicorn_disappear`;

  override die() {
    AudioManager.instance.playEffect(AudioManager.unicorn_dies);
    super.die();
  }
}
