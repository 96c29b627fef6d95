// The thief in the sea. Caught, he leaps up, turns over and drops out of sight.
import { quadOut, sineIn } from '../../../../engine/ease';
import { fadeOut, moveBy, parallel, rotateBy, sequence } from '../../../../engine/motion';
import { end } from '../../sea/deaths';
import { LootFish } from '../LootFish';

export class FishThief extends LootFish {
  protected readonly sack = [46, 34] as const;

  override die() {
    const leap = sequence(moveBy(0.3, 0, 90, quadOut), moveBy(0.8, 0, -320, sineIn));
    end(this, parallel(leap, rotateBy(1.1, 540), sequence(moveBy(0.7, 60, 0), fadeOut(0.4))));
  }
}
