// The bar of a boss that is told when its time begins, and counts only once it appears.
import { BossCountDownBar } from './BossCountDownBar';

export class LateCountDown extends BossCountDownBar {
  private begin = () => {};

  /** As `setContent`, but nothing is seen yet. */
  setContentTime(...time: Parameters<BossCountDownBar['setContent']>) {
    this.begin = () => this.setContent(...time);
  }

  appear() {
    this.begin();
  }
}
