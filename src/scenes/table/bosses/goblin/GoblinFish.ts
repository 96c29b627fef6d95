// The goblin in the sea: caught, he whirls round and drops out of sight.
import { Animation } from '../../../../engine/clips';
import { backOut, sineIn } from '../../../../engine/ease';
import { clip } from '../../../../ui';
import { FishUtil } from '../../sea/FishUtil';
import { LootFish } from '../LootFish';

const DEATH = clip({
  angle: [
    [0, 0],
    [1, 720, sineIn],
  ],
  scale: [
    [0, 1],
    [0.35, 1.35, backOut],
    [1, 0.1, sineIn],
  ],
  opacity: [
    [0.8, 1],
    [1, 0],
  ],
});

export class GoblinFish extends LootFish {
  /** Place of the sack, behind his back, so that coins don't fall past his face. */
  protected readonly sack = [34, -44] as const;

  override die() {
    const motion = this.fishNode.addComponent(new Animation({ '2_die': DEATH }));
    motion.once('finished', () => FishUtil.removeFish(this.node));
    motion.play('2_die');
  }
}
