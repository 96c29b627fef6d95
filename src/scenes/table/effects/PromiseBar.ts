// The bar of a boss who stays until he has swum through, however often he is frozen on his way: in place of the time, it says what he
// is worth.
import { FishLayer } from '../sea/FishLayer';
import { fishPays } from '../sea/fishName';
import { BossCountDownBar } from './BossCountDownBar';

export class PromiseBar extends BossCountDownBar {
  protected override count() {
    const fish = FishLayer.instance.fishById.get(this.fishId);
    if (fish) this.countDownLabel.text = fishPays(fish.iFishType);
  }
}
