// The bosses of the classic rooms: they can be hit as soon as they appear.
import { StagedFish } from './StagedFish';

export class ClassicBoss extends StagedFish {
  override subStart() {
    super.subStart();
    this.isAttackEnable = true;
  }
}
