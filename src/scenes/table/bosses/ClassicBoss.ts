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
import { Spotlight } from '../sea/Spotlight';
import { StagedFish } from './StagedFish';

/** How far from the boss's middle the explosions are. */
const REACH = 130;
/** Least milliseconds between two of these sounds. */
const CRIES_EVERY = 5000;
/** Seconds for which a boss that appears inside the sea has the stage, and until it boasts there. */
const SHOWN = 2.4;
const BOASTS = 0.7;

export class ClassicBoss extends StagedFish {
  protected readonly acts = { appear: 'appear', idle: 'idle', leave: 'disappear', die: 'die' };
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
    lightBehind(this, 1.4 * size, SHOWN, 'violet');
    burstOn(this, { radius: 0.6 * size, kind: 'water', isBehind: true });
    Spotlight.instance?.darken(SHOWN);
    this.scheduleOnce(() => this.isDie || livingIn(this.fishNode, (it) => it.triumph?.(SHOWN - BOASTS)), BOASTS);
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
    const [x, y] = [0, 0].map(() => (platform.random() * 2 - 1) * REACH) as [number, number];
    bus.emit(ConstantVals.PLAY_EXPLODE_ANIM, { x: this.node.x + x, y: this.node.y + y }, 'boom_n2');
  }
}
