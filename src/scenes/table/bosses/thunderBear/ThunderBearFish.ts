// The thunder bear in the sea. It comes with a thunderstorm, and beats its chest from time to time.
import { LATE } from '../../../../core/fish/coming';
import { AudioManager } from '../../../../core/sound/AudioManager';
import { herald } from '../../sea/banners';
import { FishLayer } from '../../sea/FishLayer';
import { StagedFish } from '../StagedFish';

export class ThunderBearFish extends StagedFish {
  protected readonly acts = { appear: 'appear', idle: 'idle', leave: 'disappear', die: 'die' };
  protected override readonly light = 'ice';
  protected override readonly blast = 'ice';

  override subStart() {
    super.subStart();
    herald(FishLayer.instance, this.fishData, () => this.playThunderBearArrival());
  }

  private playThunderBearArrival() {
    AudioManager.instance.playEffect(AudioManager.THUNDER_BEAR_APPEAR);
    this.display('game/ice/thunderBear_appear', LATE);
  }

  protected override happens(event: string) {
    if (event === 'jiquan') AudioManager.instance.playEffect(AudioManager.THUNDER_BEAR_ROAR);
  }

  protected override hasDied() {
    AudioManager.instance.playEffect(AudioManager.THUNDER_BEAR_DIE);
  }

  override leave() {
    super.leave();
    AudioManager.instance.playEffect(AudioManager.THUNDER_BEAR_LEAVE);
    this.display('game/ice/thunderBear_leave');
  }
}
