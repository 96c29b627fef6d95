// The bosses of the classic rooms: they can be hit as soon as they appear, make sounds when they are hit, and explode
// several times as they die.
import { ConstantVals } from '#core/base/ConstantVals';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { StagedFish } from './StagedFish';

/** How far from the boss's middle the explosions are, at most, to each side. */
const REACH = 130;
/** Least milliseconds between two of these sounds. */
const CRIES_EVERY = 5000;

export class ClassicBoss extends StagedFish {
  /** Sounds when the player hits the boss. */
  protected readonly cries: readonly string[] = [];
  private criedAt = Number.NEGATIVE_INFINITY;

  override subStart() {
    super.subStart();
    this.isAttackEnable = true;
  }

  override beAttack(isOwn: boolean) {
    super.beAttack(isOwn);
    const now = platform.ticks();
    if (!isOwn || this.isDie || now - this.criedAt < CRIES_EVERY) return;
    this.criedAt = now;
    AudioManager.instance.playEffect(this.cries[Math.floor(now) % this.cries.length]);
  }

  protected override happens(event: string) {
    if (event !== 'burst') return;
    const scattered = (middle: number) => middle + (platform.random() * 2 - 1) * REACH;
    const place = { x: scattered(this.node.x), y: scattered(this.node.y) };
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, place, 'boom_n2');
  }
}
