// The two-headed dragon in the sea. When its time is over, it rises and dives away.
import type { Track } from '#engine/clips';
import { sineIn, sineOut } from '#engine/ease';
import { FishTrack } from '../../sea/FishTrack';
import { perform } from '../../sea/finales';
import { WarheadFish } from '../WarheadFish';

const DIVING: Track = {
  y: [
    [0, 0],
    [0.55, 90, sineOut],
    [1.6, -620, sineIn],
  ],
  opacity: [
    [1.2, 1],
    [1.6, 0],
  ],
};

export class TwoHeadedDragonFish extends WarheadFish {
  protected override readonly light = 'red';

  override leave() {
    this.node.get(FishTrack)?.pause();
    perform(this, { body: DIVING });
  }
}
