// What the other players see above the winner's seat: a small furnace that adds up the same prizes.
import { Language } from '#core/base/Language';
import type { Prize } from '../../effects/Prize';
import { nextPrizes, SECOND_AFTER, SumCounter } from './SumCounter';

/** Seconds until the first prizes. */
const BEGINS = 2.5;
/** Seconds from one or two prizes to the next ones. */
const PRIZES_EVERY = 2.5;
/** Seconds for which the whole sum is shown, until its coins fly. */
const SUM_READ = 2;

export class FurnaceOther extends SumCounter {
  /** Until there is a sum, it says what he is doing. */
  override start() {
    super.start();
    this.totalTime.text = Language.lang('boss_tryLuck');
  }

  async play({ fish, hub }: Prize) {
    const waiting = [...fish.fishDeadSubMuls];
    await hub.pause(BEGINS);
    while (waiting.length) {
      const [first, second] = nextPrizes(waiting);
      this.count(first!);
      if (second) hub.pause(SECOND_AFTER).then(() => this.count(second));
      await hub.pause(PRIZES_EVERY);
    }
    await hub.pause(SUM_READ);
  }
}
