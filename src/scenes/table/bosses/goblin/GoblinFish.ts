// The goblin in the sea. When he is caught, his sack bursts, and he jumps up, spins and falls out of the screen.
import { Animation } from '../../../../engine/clips';
import { quadOut, sineIn, sineInOut } from '../../../../engine/ease';
import { clip } from '../../../../ui';
import { FishUtil } from '../../sea/FishUtil';
import { LootFish } from '../LootFish';

const DEATH = clip({
  x: [
    [0.3, 0],
    [1.3, 70],
  ],
  y: [
    [0, 0],
    [0.34, 120, quadOut],
    [1.3, -620, sineIn],
  ],
  angle: [
    [0, 0],
    [0.12, -18],
    [1.3, 900, sineInOut],
  ],
  scale: [
    [0, 1],
    [0.08, 0.8],
    [0.34, 1.7, quadOut],
    [1.3, 1.2],
  ],
});

export class GoblinFish extends LootFish {
  /** Place of the sack, behind his back, so that coins don't fall past his face. */
  protected readonly sack = [34, -44] as const;

  override die() {
    this.spill();
    const motion = this.fishNode.addComponent(new Animation({ '2_die': DEATH }));
    motion.once('finished', () => FishUtil.removeFish(this.node));
    motion.play('2_die');
  }
}
