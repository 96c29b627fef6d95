// The fish that carries a drill, in the sea: caught, it spins up until it is the drill itself, which flies to its winner.
import type { FishStateItem } from '../../../../core/proto/schema';
import { quadOut, sineIn } from '../../../../engine/ease';
import { glow, moving, pulse } from '../../../../ui';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';

/** Seconds until the drill comes out of the fish that has been caught. */
export const EMERGES = 0.6;

const SPINNING_UP: Finale = {
  body: {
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
  /** Paid in gold, it dies like others: the seat has another weapon. */
  override die(state?: FishStateItem) {
    if (state?.fishScore) super.die(state);
    else perform(this, SPINNING_UP);
  }
}
