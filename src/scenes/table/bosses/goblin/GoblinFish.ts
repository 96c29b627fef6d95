// The goblin in the sea. When he is caught, his sack bursts, and he jumps up, and whirls away into the deep.
import { tell } from '#core/net/requests';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Track } from '#engine/clips';
import { quadOut, sineIn, sineInOut } from '#engine/ease';
import { perform } from '../../sea/finales';
import { LootFish } from '../LootFish';

const WHIRLING_AWAY: Track = {
  y: [
    [0, 0],
    [0.34, 60, quadOut],
    [0.7, 20, sineInOut],
    [1.3, -60, sineIn],
  ],
  angle: [
    [0, 0],
    [0.12, -18],
    [0.7, 40, sineInOut],
    [1.3, 900, sineIn],
  ],
  scale: [
    [0, 1],
    [0.08, 0.8],
    [0.34, 1.45, quadOut],
    [0.7, 1.5],
    [1.3, 0.1, sineIn],
  ],
};

export class GoblinFish extends LootFish {
  /** So far down that coins don't fall past his face. */
  protected readonly sack = -44;

  override backGroundLeave() {
    tell(ClientCmd.NOTIFY_GOBLIN_OUT_SCREEN);
    super.backGroundLeave();
  }

  override die() {
    this.spill();
    perform(this, { body: WHIRLING_AWAY });
  }
}
