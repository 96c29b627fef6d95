// Tells the player that there are too many bullets in the sea for another shot.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import type { Animation } from '#engine/clips';

export class BulletTips extends MyComponent {
  readonly tip!: Animation;

  override start() {
    this.regEvent(ConstantVals.BULLET_LIMIT, () => this.tip.play());
  }
}
