// The treasure furnace in the sea. It can't be hit before it has landed.
import { AudioManager } from '#core/sound/AudioManager';
import { delay, leave, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { shower } from '#ui/table';
import { fountain } from '../../effects/winnings';
import { putBehind } from '../../sea/fireworks';
import { ClassicBoss } from '../ClassicBoss';

/** Coins that fly out with a leap, and their height above its middle. */
const COINS = 7;
const MOUTH = 50;

export class FurnaceFish extends ClassicBoss {
  protected override readonly cries = [AudioManager.furnace_hit_0, AudioManager.furnace_hit_1];

  override subStart() {
    super.subStart();
    this.isAttackEnable = false;
  }

  /** Its light bursts out as it lands. */
  protected override appears() {}

  protected override happens(event: string) {
    if (event === 'spits') this.spit();
    else super.happens(event);
  }

  private spit() {
    const gold = fountain(0, [0.35, 0.6]);
    this.node.put(gold.node).at(0, MOUTH, { z: -1 });
    gold.burst(COINS);
    gold.node.run(sequence(delay(2), leave()));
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
