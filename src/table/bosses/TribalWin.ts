// The great win of a tribal boss: the sea goes dark behind it, its sum counts up, and the own cannon waits until it has passed.
import { call, delay, fadeOut, sequence } from '../../engine/motion';
import type { Item } from '../../engine/node';
import { AudioManager } from '../../sound/AudioManager';
import { greatSum } from '../effects/winnings';
import { PauseFire } from '../levels/PauseFire';
import type { CaughtFish } from '../sea/caught';

/** Seconds that it counts, can be read, and takes to go. */
const [COUNTS, READ, GOES] = [2.4, 1.7, 0.3];

export type Win = Pick<CaughtFish, 'fishScore' | 'fishDeadMultiple'>;

export class TribalWin extends PauseFire {
  /** Who pays, above the sum. */
  readonly above!: () => Item;

  override onLoad() {
    super.onLoad();
    this.stopFire();
  }

  /** Ends when it has passed. */
  init({ fishScore, fishDeadMultiple }: Win) {
    AudioManager.instance.playEffect(AudioManager.EXCELLENT_NUM_SCROLL);
    const cost = Math.round(fishScore / (fishDeadMultiple || 1));
    const below = fishDeadMultiple ? `${cost} × ${fishDeadMultiple}` : undefined;
    this.node.put(greatSum(fishScore, { seconds: COUNTS, above: this.above(), below }));
    return new Promise<void>((passed) => {
      this.node.run(
        sequence(
          delay(COUNTS + READ),
          fadeOut(GOES),
          call(() => passed()),
        ),
      );
    });
  }
}
