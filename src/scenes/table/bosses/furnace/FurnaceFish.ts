// The treasure furnace in the sea. It can't be hit before it has landed.
import { AudioManager } from '#core/sound/AudioManager';
import { Node } from '#engine/node';
import { shower } from '#ui/table';
import { burstOn, putBehind } from '../../sea/fireworks';
import { ClassicBoss } from '../ClassicBoss';

/** Height of its mouth above its middle, and of the flame that it spits with a leap: gold would look like somebody's prize. */
const MOUTH = 50;
const FLAME = 60;
/** How far its feet are below its middle. */
const FEET = 90;
/** The clouds behind it when it shoots off: seconds and units from one to the next, and their size. */
const STEAM = { count: 4, every: 0.12, apart: 110, radius: 50 };

export class FurnaceFish extends ClassicBoss {
  protected override readonly cries = [AudioManager.furnace_hit_0, AudioManager.furnace_hit_1];

  override subStart() {
    super.subStart();
    this.isAttackEnable = false;
  }

  /** Its light bursts out as it lands. */
  protected override appears() {}

  protected override happens(event: string) {
    if (event === 'spits') burstOn(this, { y: MOUTH, radius: FLAME, isBehind: true });
    else if (event === 'blowsOff') this.leaveSteam();
    else super.happens(event);
  }

  /** Clouds stay on its way up. */
  private leaveSteam() {
    const { count, every, apart, radius } = STEAM;
    for (let i = 0; i < count; i++) {
      const cloud = { y: i * apart - FEET, radius, kind: 'water', isBehind: true } as const;
      this.scheduleOnce(() => burstOn(this, cloud), i * every);
    }
  }

  override die() {
    putBehind(this, [new Node().add(shower({ what: 'coins', rate: 50, fountain: true, size: [0.35, 0.7] })).at(0, 60)]);
    super.die();
  }

  protected override landed() {
    super.landed();
    super.appears();
  }
}
