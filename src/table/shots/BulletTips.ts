// Says that there are too many bullets on the sea, whenever one more was asked for.

import { ConstantVals } from '../../base/ConstantVals';
import { MyComponent } from '../../base/MyComponent';
import type { Animation } from '../../engine/clips';

export class BulletTips extends MyComponent {
  readonly tip!: Animation;

  override start() {
    this.regEvent(ConstantVals.BULLET_LIMIT, () => this.tip.play());
  }
}
