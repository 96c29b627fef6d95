// A golden flower in the sea. When it is caught, it whirls round like a card that is being dealt, and becomes one.
import { quadOut, sineIn, sineInOut } from '../../../../engine/ease';
import { glow } from '../../../../ui';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';

/** Seconds from the catch until the card appears in place of the fish. */
export const DEALT = 0.9;
const TURNS = 3;

const WHIRLING: Finale = {
  body: {
    scaleX: Array.from({ length: TURNS * 2 + 1 }, (_, i) => [
      DEALT * (i / TURNS / 2) ** 0.8,
      i % 2 ? -1.15 : 1.15,
      sineInOut,
    ]),
    scaleY: [
      [0, 1],
      [0.12, 1.2, quadOut],
      [DEALT - 0.2, 1.1],
      [DEALT, 0.6, sineIn],
    ],
    y: [
      [0, 0],
      [0.4, 60, quadOut],
      [DEALT, 0, sineIn],
    ],
  },
  behind: () => [glow(200, '255,190,80', 1)],
  bursts: [[DEALT - 0.1, 120, 'gold']],
};

export class GoldenFlowerFish extends Fish {
  override die() {
    perform(this, WHIRLING);
  }
}
