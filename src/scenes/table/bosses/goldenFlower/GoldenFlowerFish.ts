// A golden flower in the sea. When it is caught, it whirls round like a card that is being dealt, and becomes one.
import { easeIn, quadOut, sineIn } from '#engine/ease';
import { glow } from '#ui';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';

/** Seconds from the catch until the fish has gone. */
const DIES = 0.9;
/** Seconds from the catch until its card appears, in the middle of the blast. */
export const CARD_APPEARS = 0.5;
/** How often it turns round meanwhile. */
const TURNS = 3;

const WHIRLING: Finale = {
  body: {
    angle: [
      [0, 0],
      [DIES, -360 * TURNS, easeIn(1.6)],
    ],
    scale: [
      [0, 1],
      [0.12, 1.25, quadOut],
      [DIES - 0.2, 1.4],
      [DIES, 0.5, sineIn],
    ],
    y: [
      [0, 0],
      [0.4, 60, quadOut],
      [DIES, 0, sineIn],
    ],
  },
  behind: () => [glow(170, '255,190,80', 0.9)],
  bursts: [[DIES - 0.1, 110, 'gold']],
};

export class GoldenFlowerFish extends Fish {
  override die() {
    perform(this, WHIRLING);
  }
}
