// The treasure bowl in the sea. When it is caught, it boils over with gold.

import { backOut, quadOut } from '#engine/ease';
import { Node } from '#engine/node';
import { glow } from '#ui';
import { fountain } from '../../effects/winnings';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';

/** Seconds for which it boils. */
const BOILS = 0.5;
/** Seconds until it has faded. */
const GONE = 1.2;

const BOILING_OVER: Finale = {
  body: {
    angle: [
      [0, 0],
      [0.07, 14],
      [0.15, -14],
      [0.23, 10],
      [0.3, 0],
    ],
    scaleX: [
      [0, 1],
      [0.1, 1.2, quadOut],
      [0.3, 0.86],
      [BOILS, 1],
    ],
    scaleY: [
      [0, 1],
      [0.1, 0.74, quadOut],
      [0.3, 1.24, backOut],
      [BOILS, 1],
    ],
    opacity: [
      [GONE - 0.3, 1],
      [GONE, 0],
    ],
  },
  behind: () => [glow(220, '255,206,90', 1), new Node().add(fountain(60, [0.35, 0.7])).at(0, 50)],
};

export class TreasureBowlFish extends Fish {
  override die() {
    perform(this, BOILING_OVER);
  }
}
