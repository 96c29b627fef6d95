// Says that there are too many bullets on the sea, whenever one more was asked for; but not over a prize game or a window.

import { ConstantVals } from '../../base/ConstantVals';
import { MyComponent } from '../../base/MyComponent';
import type { Animation } from '../../engine/clips';
import { turns } from '../../popups/turns';

export class BulletTips extends MyComponent {
  readonly tip!: Animation;

  override start() {
    this.regEvent(ConstantVals.BULLET_LIMIT, () => turns.isSeaHidden || this.tip.play());
  }
}
