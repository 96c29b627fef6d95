// The treasure furnace in the sea. It can't be hit before it has landed. When it is caught, its prize game shows it at once.
import { AudioManager } from '#core/sound/AudioManager';
import { platform } from '#engine/platform';
import { FishUtil } from '../../sea/FishUtil';
import { ClassicBoss } from '../ClassicBoss';

const CRIES = [AudioManager.furnace_hit_0, AudioManager.furnace_hit_1];
/** Least milliseconds between two of them. */
const CRIES_EVERY = 5000;

export class FurnaceFish extends ClassicBoss {
  protected override readonly coming = 'game/furnace/furnace_appear/furnace_appear';
  protected override readonly escaped = 'game/furnace/furnace_disappear/furnace_disappear';
  private criedAt = Number.NEGATIVE_INFINITY;

  override subStart() {
    super.subStart();
    this.isAttackEnable = false;
  }

  /** It cries out when the player hits it. */
  override beAttack(isOwn: boolean) {
    super.beAttack(isOwn);
    const now = platform.ticks();
    if (!isOwn || this.isDie || now - this.criedAt < CRIES_EVERY) return;
    this.criedAt = now;
    AudioManager.instance.playEffect(CRIES[Math.floor(now) % CRIES.length]);
  }

  override leave() {
    AudioManager.instance.playEffect(AudioManager.furnace_leaves);
    super.leave();
  }

  override die() {
    FishUtil.removeFish(this.node);
  }
}
