// Tells the player that there are too many bullets in the sea for another shot: now and then, since he soon knows why his cannon
// waits, and not while a window or a prize game covers the sea.

import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { turns } from '#core/popups/turns';
import type { Animation } from '#engine/clips';
import { frame } from '#engine/frame';

/** Seconds after which he is told again. */
const AGAIN = 60;

export class BulletTips extends MyComponent {
  readonly tip!: Animation;
  private toldAt = Number.NEGATIVE_INFINITY;

  override start() {
    this.regEvent(ConstantVals.BULLET_LIMIT, () => {
      if (turns.isSeaHidden || frame.time < this.toldAt + AGAIN) return;
      this.toldAt = frame.time;
      this.tip.play();
    });
  }
}
