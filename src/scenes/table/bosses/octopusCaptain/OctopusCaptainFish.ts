// The octopus captain in the sea. When he is caught, he struggles, and goes down like a ship.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { call, delay, sequence } from '#engine/motion';
import { animAccelerate, finish } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';

declare module '#engine/events' {
  interface Payloads {
    AFTER_OCTOPUSCAPTAIN_DIE: [];
  }
}

/** Seconds after which others could go on. */
const REELS = 1.4;

export class OctopusCaptainFish extends Fish {
  override die() {
    animAccelerate(this, 2);
    finish(this);
    // Spare: nobody listens
    this.node.run(
      sequence(
        delay(REELS),
        call(() => bus.emit(ConstantVals.AFTER_OCTOPUSCAPTAIN_DIE)),
      ),
    );
  }
}
