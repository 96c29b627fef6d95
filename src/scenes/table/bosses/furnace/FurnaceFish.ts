// The treasure furnace in the sea. It can't be hit before it has landed.
import { AudioManager } from '../../../../core/sound/AudioManager';
import { ClassicBoss } from '../ClassicBoss';

export class FurnaceFish extends ClassicBoss {
  protected override readonly cries = [AudioManager.furnace_hit_0, AudioManager.furnace_hit_1];

  override subStart() {
    super.subStart();
    this.isAttackEnable = false;
  }

  protected override happens(event: string) {
    super.happens(event);
    if (event === 'hittable') this.isAttackEnable = true;
  }
}
