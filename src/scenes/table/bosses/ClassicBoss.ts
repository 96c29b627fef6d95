// The bosses of the classic rooms: they can be hit as soon as they appear.
import { zIndexLevel1 } from '../effects/heights';
import { StagedFish } from './StagedFish';

export class ClassicBoss extends StagedFish {
  protected override readonly displayed = zIndexLevel1;

  override subStart() {
    super.subStart();
    this.isAttackEnable = true;
  }
}
