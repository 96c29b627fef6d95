// Says that there are too many bullets on the sea, whenever one more was asked for.
import type { Animation } from '../../../engine/clips';
import { ConstantVals } from '../../../util/ConstantVals';
import { MyCommonpent } from '../../../util/MyCommonpent';

export class BulletTips extends MyCommonpent {
  readonly tip!: Animation;

  override start() {
    this.regEvent(ConstantVals.BULLET_LIMIT, () => this.tip.play());
  }
}
