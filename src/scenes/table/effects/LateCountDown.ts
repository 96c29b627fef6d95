// The bar of a boss that gets its time first, and is shown only when the boss appears. Spare: only the gallery shows one, at
// the table every bar opens as soon as the server has told of the boss.
import { BossCountDownBar } from './BossCountDownBar';

export class LateCountDown extends BossCountDownBar {
  private begin = () => {};

  /** Like `setContent`, but the bar waits for `appear`. */
  setContentTime(...time: Parameters<BossCountDownBar['setContent']>) {
    this.begin = () => this.setContent(...time);
  }

  appear() {
    this.begin();
  }
}
