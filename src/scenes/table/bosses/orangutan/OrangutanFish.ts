// The orangutan in the sea. It swings down from above, and can be hit when it has landed.
import { StagedFish } from '../StagedFish';

export class OrangutanFish extends StagedFish {
  protected readonly acts = { appear: 'appear', idle: 'idle', leave: 'disappear', die: 'die' };
  protected override readonly light = 'gold';

  override subStart() {
    super.subStart();
    this.herald('game/orangutan_roller/fish808_appear');
  }

  protected override happens(event: string) {
    if (event === 'hittable') this.isAttackEnable = true;
  }

  override leave() {
    super.leave();
    this.display('game/orangutan_roller/fish808_leave');
  }
}
