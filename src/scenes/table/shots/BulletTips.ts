// Tells the player that there are too many bullets in the sea for another shot, unless a window or a prize game covers
// the sea.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { turns } from '#core/popups/turns';
import type { Animation } from '#engine/clips';

export class BulletTips extends MyComponent {
  readonly tip!: Animation;

  override start() {
    this.regEvent(ConstantVals.BULLET_LIMIT, () => turns.isSeaHidden || this.tip.play());
  }
}
