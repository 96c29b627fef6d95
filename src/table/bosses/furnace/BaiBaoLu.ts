// The treasure furnace in the sea.
import { platform } from '../../../engine/platform';
import { AudioManager } from '../../../sound/AudioManager';
import { Fish } from '../../sea/Fish';

/** Milliseconds in which it growls once. */
const GROWLS_EVERY = 5000;

export class BaiBaoLu extends Fish {
  private growledAt = Number.NEGATIVE_INFINITY;

  override beAttack(isOwn: boolean) {
    super.beAttack(isOwn);
    const now = platform.ticks();
    if (!isOwn || this.isDie || now - this.growledAt < GROWLS_EVERY) return;
    this.growledAt = now;
    AudioManager.instance.playEffect([AudioManager.bbl_att_0, AudioManager.bbl_att_1][Math.floor(now) % 2]);
  }
}
