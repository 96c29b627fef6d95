// The thunder bear in the sea. It comes with a thunderstorm, and beats its chest from time to time.
import { deathSounds } from '#core/fish/deathSounds';
import { AudioManager } from '#core/sound/AudioManager';
import { halt } from '../../sea/deaths';
import { StagedFish } from '../StagedFish';

export class ThunderBearFish extends StagedFish {
  protected override readonly light = 'ice';
  protected override readonly blast = 'ice';
  protected override readonly coming = 'game/ice/thunderBear_appear';
  protected override readonly followsComing = true;
  protected override readonly escaped = 'game/ice/thunderBear_leave';

  protected override happens(event: string) {
    if (event === 'jiquan') AudioManager.instance.playEffect(AudioManager.THUNDER_BEAR_ROAR);
    if (event === 'gone') AudioManager.instance.playEffect(AudioManager.THUNDER_BEAR_LEAVE);
  }

  /** He does not explode. */
  override deadAnimation() {
    halt(this);
    AudioManager.instance.playEffect(deathSounds[this.fishData.iFishType]);
    this.die();
  }

  protected override hasDied() {
    AudioManager.instance.playEffect(AudioManager.THUNDER_BEAR_DIE);
  }
}
