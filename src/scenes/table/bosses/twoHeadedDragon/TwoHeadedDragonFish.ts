// The two-headed dragon in the sea. When its time is over, it rises and dives away.
import { Animation } from '#engine/clips';
import { sineIn, sineOut } from '#engine/ease';
import { clip } from '#ui';
import { FishTrack } from '../../sea/FishTrack';
import { FishUtil } from '../../sea/FishUtil';
import { WarheadFish } from '../WarheadFish';

const DIVES = clip({
  y: [
    [0, 0],
    [0.55, 90, sineOut],
    [1.6, -620, sineIn],
  ],
  opacity: [
    [1.2, 1],
    [1.6, 0],
  ],
});

export class TwoHeadedDragonFish extends WarheadFish {
  protected override readonly light = 'red';

  override leave() {
    this.node.get(FishTrack)?.pause();
    const motion = this.fishNode.addComponent(new Animation({ fishdisappear802: DIVES }));
    motion.once('finished', () => FishUtil.removeFish(this.node));
    motion.play('fishdisappear802');
  }
}
