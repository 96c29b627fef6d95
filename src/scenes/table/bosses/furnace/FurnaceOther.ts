// What the other players see above the winner's seat: a small furnace that adds up the same prizes.
import type { Prize } from '../../effects/Prize';
import { nextPrizes, SECOND_AFTER, SumCounter } from './SumCounter';

/** Seconds until the furnace begins to hop, and from one or two prizes to the next hop. */
const RESTS = 1.2;
/** Seconds from the start of a hop until it throws out prizes. */
const THROWS = 1.3;
/** Seconds for which it stands still at the end. */
const SUM_READ = 2;

export class FurnaceOther extends SumCounter {
  async play({ fish, hub }: Prize) {
    const waiting = [...fish.fishDeadSubMuls];
    await hub.pause(RESTS);
    while (waiting.length) {
      await hub.pause(THROWS);
      const [first, second] = nextPrizes(waiting);
      this.count(first!);
      if (second) hub.pause(SECOND_AFTER).then(() => this.count(second));
      await hub.pause(RESTS);
    }
    await hub.pause(SUM_READ);
  }
}
