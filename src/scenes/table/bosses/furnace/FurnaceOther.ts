// What the other players see above the winner's seat: a small furnace that adds up the same prizes.
import { fadeOut } from '#engine/motion';
import type { Prize } from '../../effects/Prize';
import { nextPrizes, SECOND_AFTER, SumCounter } from './SumCounter';

/** Seconds from one or two prizes to the next ones. */
const PRIZES_EVERY = 1;
/** Seconds for which the whole sum is shown after the last ones, until its coins fly. */
const SUM_READ = 1;
/** Seconds in which it makes room for the badge with the winner's name and his gold. */
const GOES = 0.2;

export class FurnaceOther extends SumCounter {
  async play({ fish, hub }: Prize) {
    const waiting = [...fish.fishDeadSubMuls];
    while (waiting.length) {
      const [first, second] = nextPrizes(waiting);
      this.count(first!);
      if (second) hub.pause(SECOND_AFTER).then(() => this.count(second));
      await hub.pause(PRIZES_EVERY);
    }
    await hub.pause(SUM_READ);
    this.node.run(fadeOut(GOES));
    await hub.pause(GOES);
  }
}
