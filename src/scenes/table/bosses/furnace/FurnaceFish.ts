// The treasure furnace in the sea. It can't be hit before it has landed.
import { AudioManager } from '#core/sound/AudioManager';
import { Node } from '#engine/node';
import { shower } from '#ui/table';
import { putBehind } from '../../sea/fireworks';
import { ClassicBoss } from '../ClassicBoss';

export class FurnaceFish extends ClassicBoss {
  protected override readonly cries = [AudioManager.furnace_hit_0, AudioManager.furnace_hit_1];

  override subStart() {
    super.subStart();
    this.isAttackEnable = false;
  }

  override die() {
    putBehind(this, [new Node().add(shower({ what: 'coins', rate: 50, fountain: true, size: [0.35, 0.7] })).at(0, 60)]);
    super.die();
  }
}
