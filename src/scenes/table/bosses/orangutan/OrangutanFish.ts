// The orangutan: it swings in out of the leaves, and loses its leaves and its coin when it is caught.
import { StagedFish } from '../StagedFish';

export class OrangutanFish extends StagedFish {
  protected readonly acts = { appear: 'appear', idle: 'idle', leave: 'disappear', die: 'die' };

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
