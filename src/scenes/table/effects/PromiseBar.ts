// The bar of a boss who stays until he has swum through, however often he is frozen on his way: in place of the time, it says what he
// is worth. He has got away as soon as nothing of him is in the picture any more.
import { ConstantVals } from '#core/base/ConstantVals';
import { outside } from '#core/fish/tracks/curve';
import { bus } from '#engine/events';
import { stage } from '#engine/stage';
import { livingIn } from '#ui';
import { Fish } from '../sea/Fish';
import { FishLayer } from '../sea/FishLayer';
import { placeIn } from '../sea/FishPlaces';
import { fishPays } from '../sea/fishName';
import { BossCountDownBar } from './BossCountDownBar';

/** So many seconds before his middle leaves the picture, he is glad: his whole face is still seen then. */
const GLAD = 5.5;
/** Seconds for which he is. By then he has gone, or a wave has driven him away. */
const STAYS_GLAD = 2 * GLAD;

export class PromiseBar extends BossCountDownBar {
  private isLeaving = false;

  protected override count() {
    const fish = FishLayer.instance.fishById.get(this.fishId);
    if (fish) this.countDownLabel.text = fishPays(fish.iFishType);
    this.schedule(this.seeOff);
  }

  private readonly seeOff = () => {
    const fish = FishLayer.instance.findById(this.fishId)?.get(Fish);
    if (!fish) return;
    if (this.isLeaving) {
      if (fish.isFishOutScreen()) bus.emit(ConstantVals.BOSS_FISH_DISAPPEAR, this.fishId);
      return;
    }
    const next = placeIn(GLAD, fish.node);
    if (!next || outside(next.x, next.y, stage.sideMargin) < 0 || fish.isFishAnchorOutScreen()) return;
    this.isLeaving = true;
    livingIn(fish.fishNode, (it) => it.triumph?.(STAYS_GLAD));
  };
}
