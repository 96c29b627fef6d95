// Shows words about a boss on the stage. They go in time, or when a prize game or a window hides the sea: white letters would be read
// through it.
import { turns } from '#core/popups/turns';
import { bus } from '#engine/events';
import { delay, fadeOut, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { Standing } from '../effects/places';
import { Spotlight } from '../sea/Spotlight';

/** Seconds in which they fade at the end. */
const FADES = 0.3;

/** While they are there, no number settles on them. */
class GoesWithSea extends Standing {
  /** A prize of before has left the sea, and is still counted: that hides nothing. */
  private isCounted = turns.isSeaHidden;

  override onLoad() {
    bus.emit('titleComes', this.node);
  }

  override update() {
    if (!turns.isSeaHidden) this.isCounted = false;
    else if (!this.isCounted) this.node.destroy();
  }
}

/** `into`: where they are shown, if not behind the coins that fly over the stage. */
export function showOnStage(words: Node, seconds: number, into = Spotlight.instance?.node) {
  words.addComponent(new GoesWithSea());
  into?.put(words).run(sequence(delay(seconds - FADES), fadeOut(FADES), leave()));
}
