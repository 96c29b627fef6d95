// The bosses of the classic rooms: they can be hit as soon as they appear, make sounds when they are hit, and explode
// several times as they die.
import { ConstantVals } from '#core/base/ConstantVals';
import { LOOKS } from '#core/fish/looks';
import { DEBUTS } from '#core/fish/rush';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { platform } from '#engine/platform';
import { livingIn } from '#ui';
import { burstOn, lightBehind } from '../sea/fireworks';
import { dashOut } from './gettingAway';
import { StagedFish } from './StagedFish';

/** How far from the boss's middle the explosions are, at most, to each side. */
const REACH = 130;
/** Least milliseconds between two of these sounds. */
const CRIES_EVERY = 5000;
/** Seconds for which light shines behind a boss that appears inside the sea. */
const SHINES = 2.4;
/** Seconds until it boasts there. */
const BOASTS_AFTER = 0.7;

export class ClassicBoss extends StagedFish {
  /** Sounds when the player hits the boss. */
  protected readonly cries: readonly string[] = [];
  private criedAt = Number.NEGATIVE_INFINITY;

  override subStart() {
    super.subStart();
    this.isAttackEnable = true;
  }

  /** Out of a burst of light; those that swim in have a debut of their own. */
  protected override appears() {
    const { iFishType: type } = this.fishData;
    const { size = 0 } = LOOKS[type] ?? {};
    if (DEBUTS[type]) return;
    lightBehind(this, 1.4 * size, SHINES, 'violet');
    burstOn(this, { radius: 0.6 * size, kind: 'water', isBehind: true });
    const boast = () => livingIn(this.fishNode, (it) => it.triumph?.(SHINES - BOASTS_AFTER));
    this.scheduleOnce(() => this.isDie || boast(), BOASTS_AFTER);
  }

  override beAttack(isOwn: boolean) {
    super.beAttack(isOwn);
    const now = platform.ticks();
    if (!isOwn || this.isDie || now - this.criedAt < CRIES_EVERY) return;
    this.criedAt = now;
    AudioManager.instance.playEffect(this.cries[Math.floor(now) % this.cries.length]);
  }

  protected override happens(event: string) {
    if (event === 'dashes') dashOut(this);
    if (event !== 'burst') return;
    const scattered = (middle: number) => middle + (platform.random() * 2 - 1) * REACH;
    const place = { x: scattered(this.node.x), y: scattered(this.node.y) };
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, place, 'boom_n2');
  }
}
