// The treasure bowl in the sea. When the player catches it, it boils over with gold and jumps to where its prize game shows it.

import type { FishStateItem } from '#core/proto/schema';
import { backOut, quadOut, sineIn, sineInOut } from '#engine/ease';
import { delay, moveTo, sequence } from '#engine/motion';
import { Node } from '#engine/node';
import { glow } from '#ui';
import { CENTRE } from '../../effects/heights';
import { fountain } from '../../effects/winnings';
import { isOwn } from '../../sea/caught';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';

/** Seconds for which it boils before the jump. */
const BOILS = 0.3;
/** Seconds of the jump. */
const LEAPS = 0.42;
/** Seconds after the jump until the bowl of the prize game hides this one. */
const STAYS = 0.5;
/** How far above the middle of the sea the prize game shows the bowl. */
const ABOVE = 104;
/** Scale at which the prize game shows it. */
const GROWS_TO = 1.42;

const BOILING_OVER: Finale = {
  body: {
    angle: [
      [0, 0],
      [0.07, 14],
      [0.15, -14],
      [0.23, 10],
      [BOILS, 0],
    ],
    scaleX: [
      [0, 1],
      [0.1, 1.2, quadOut],
      [BOILS, 0.86],
      [BOILS + 0.2, 1.04],
      [BOILS + LEAPS, GROWS_TO],
      [BOILS + LEAPS + STAYS, GROWS_TO, sineIn],
    ],
    scaleY: [
      [0, 1],
      [0.1, 0.74, quadOut],
      [BOILS, 1.24, backOut],
      [BOILS + LEAPS, GROWS_TO],
      [BOILS + LEAPS + STAYS, GROWS_TO, sineIn],
    ],
    opacity: [
      [BOILS + LEAPS + STAYS - 0.2, 1],
      [BOILS + LEAPS + STAYS, 0],
    ],
  },
  behind: () => [glow(220, '255,206,90', 1), new Node().add(fountain(60, [0.35, 0.7])).at(0, 50)],
};

export class TreasureBowlFish extends Fish {
  override die(_state?: FishStateItem, chairId = -1) {
    perform(this, BOILING_OVER);
    const leap = moveTo(LEAPS, CENTRE.x, CENTRE.y + ABOVE, sineInOut);
    if (isOwn(chairId)) this.node.run(sequence(delay(BOILS), leap));
  }
}
