// The badge of a neighbour who has caught the furnace: it says for how much he plays, and then adds up the same prizes as he sees.
import { countUp, wordsOf } from '#ui';
import { Badge, SUMS } from '../../effects/Badge';
import type { Prize } from '../../effects/Prize';
import { fishName } from '../../sea/fishName';
import { nextPrizes, SECOND_AFTER } from './FurnaceLayer';

/** Seconds from one or two prizes to the next ones. */
const PRIZES_EVERY = 1;
/** Seconds for which the whole sum is shown after the last ones, until his gold is told. */
const SUM_READ = 1;
/** Seconds in which the sum grows with each prize. */
const COUNTS = 0.25;

const timesShot = (sum: number) => wordsOf('boss_times', [sum]);

export class FurnaceOther extends Badge {
  private sum = 0;

  async play({ fish, hub }: Prize) {
    const waiting = [...fish.fishDeadSubMuls];
    this.beside.stop(); // it has said that he plays
    this.tellBeside(fishName(fish.fishType));
    this.light.active = false;
    while (waiting.length) {
      const [first, second] = nextPrizes(waiting);
      this.add(first!);
      if (second) hub.pause(SECOND_AFTER).then(() => this.add(second));
      await hub.pause(PRIZES_EVERY);
    }
    await hub.pause(SUM_READ);
  }

  private add(multiple: number) {
    if (!this.isValid) return; // the winner has left
    const before = this.sum;
    this.sum += multiple;
    this.label.style = SUMS.neighbours;
    this.setLabelContent(timesShot(this.sum), true, this.sum);
    this.label.run(countUp(this.sum, COUNTS, timesShot, before));
  }
}
