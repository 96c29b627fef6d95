// The bar of a boss that is told when its time begins, and counts only once it appears.
import { MRYCountDown } from './MRYCountDown';

export class LateCountDown extends MRYCountDown {
  private begin = () => {};

  /** As `setContent`, but nothing is seen yet. */
  setContentTime(...time: Parameters<MRYCountDown['setContent']>) {
    this.begin = () => this.setContent(...time);
  }

  appear() {
    this.begin();
  }
}
