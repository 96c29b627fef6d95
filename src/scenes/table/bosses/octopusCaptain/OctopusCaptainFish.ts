// The octopus captain in the sea. When he is caught, he loses his hat, reels like a ship in a storm, and sinks.
import { ConstantVals } from '#core/base/ConstantVals';
import { quadOut, sineIn, sineInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { call, delay, sequence } from '#engine/motion';
import { animAccelerate } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';
import { type Finale, perform } from '../../sea/finales';
import { eddy } from '../../sea/fireworks';

declare module '#engine/events' {
  interface Payloads {
    AFTER_OCTOPUSCAPTAIN_DIE: [];
  }
}

/** Seconds for which he reels. */
const REELS = 1.4;
/** Seconds in which he then sinks. */
const SINKS = 0.4;
/** How far he sinks: he stays above the buttons. */
const DEPTH = 70;
/** His scale at the end, since he sinks away from the player. */
const SHRINKS_TO = 0.3;

const GOING_UNDER: Finale = {
  body: {
    angle: [
      [0, 0],
      [0.18, 24, quadOut],
      [0.48, -20, sineInOut],
      [0.78, 16, sineInOut],
      [1.05, -8, sineInOut],
      [REELS, 0, sineInOut],
    ],
    y: [
      [0, 0],
      [0.18, 46, quadOut],
      [0.48, 0, sineIn],
      [REELS - 0.15, 0],
      [REELS, 26, quadOut],
      [REELS + SINKS, -DEPTH, sineIn],
    ],
    scale: [
      [REELS, 1],
      [REELS + SINKS, SHRINKS_TO, sineIn],
    ],
    opacity: [
      [REELS + SINKS / 2, 1],
      [REELS + SINKS, 0],
    ],
  },
  behind: () => [eddy(0.15, 460, '255,206,90'), eddy(0.4, 330, '120,225,255')],
  bursts: [[REELS, 130, 'water']],
};

export class OctopusCaptainFish extends Fish {
  override die() {
    animAccelerate(this, 2);
    perform(this, GOING_UNDER);
    // Spare: nobody listens
    this.node.run(
      sequence(
        delay(REELS),
        call(() => bus.emit(ConstantVals.AFTER_OCTOPUSCAPTAIN_DIE)),
      ),
    );
  }
}
