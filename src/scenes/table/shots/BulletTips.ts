// Says that there are too many bullets on the sea, whenever one more was asked for; but not over a prize game or a window.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { MyComponent } from '../../../core/base/MyComponent';
import { turns } from '../../../core/popups/turns';
import type { Animation } from '../../../engine/clips';

export class BulletTips extends MyComponent {
  readonly tip!: Animation;

  override start() {
    this.regEvent(ConstantVals.BULLET_LIMIT, () => turns.isSeaHidden || this.tip.play());
  }
}
