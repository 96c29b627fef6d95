// The thunder bear: it leaps out of a thunderstorm, beats its chest, and falls with the ice around it.
import { FishConfig } from '../../../fish/FishConfig';
import { AudioManager } from '../../../sound/AudioManager';
import { FrameComponent } from '../../FrameComponent';
import { StagedFish } from '../StagedFish';

/** Its banner is over when it comes, so many seconds later. */
const BANNER = 2.6;

export class ThunderBearFish extends StagedFish {
  protected readonly acts = { appear: 'appear', idle: 'idle', leave: 'disappear', die: 'die' };

  override subStart() {
    super.subStart();
    const left = (this.fishData.iActFrame - FrameComponent.getInstance().getClientFrame()) / FishConfig.FramePreSec;
    if (left > 0) this.scheduleOnce(() => this.playThunderBearLX(), Math.max(0, left - BANNER));
  }

  private playThunderBearLX() {
    AudioManager.instance.playEffect(AudioManager.THUNDER_BEAR_APPEAR);
    this.display('game/ice/ltzx_appear');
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
    this.display('game/ice/ltzx_leave');
  }
}
