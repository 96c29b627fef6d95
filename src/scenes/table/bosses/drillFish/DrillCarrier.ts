// The drill fish in the sea. When it is caught, it spins faster and faster and turns into the drill that flies to the winner.
import type { FishStateItem } from '#core/proto/schema';
import { quadOut, sineIn } from '#engine/ease';
import { glow, moving, pulse } from '#ui';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';

/** Seconds from the catch until the drill appears in place of the fish. */
export const EMERGES = 0.6;

const SPINNING_UP: Finale = {
  body: {
    // turned over again and again, faster and faster
    scaleY: Array.from({ length: 13 }, (_, i) => [EMERGES * (i / 12) ** 0.6, i % 2 ? -1 : 1] as const),
    scaleX: [
      [0, 1],
      [0.1, 1.2, quadOut],
      [EMERGES, 0.9],
    ],
    x: [
      [0, 0],
      [0.12, 40, quadOut],
      [EMERGES, 0, sineIn],
    ],
    angle: [
      [0, 0],
      [0.2, 12],
      [EMERGES, -90, sineIn],
    ],
  },
  behind: () => [moving(glow(190, '120,220,255', 1), pulse(1.3, 0.2))],
  bursts: [[EMERGES - 0.08, 130, 'gold']],
};

export class DrillCarrier extends Fish {
  /** A seat that already has another weapon gets gold instead of the drill. Then the fish dies like any other. */
  override die(state?: FishStateItem) {
    if (state?.fishScore) super.die(state);
    else perform(this, SPINNING_UP);
  }
}
