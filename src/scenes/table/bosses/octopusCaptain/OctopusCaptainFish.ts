// The octopus captain in the sea. When he is caught, he loses his hat and his wheel, and sinks.
import { ConstantVals } from '../../../../core/base/ConstantVals';
import { sineIn } from '../../../../engine/ease';
import { bus } from '../../../../engine/events';
import { call, delay, fadeOut, moveBy, parallel } from '../../../../engine/motion';
import { animAccelerate, end } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';

declare module '../../../../engine/events' {
  interface Payloads {
    AFTER_OCTOPUSCAPTAIN_DIE: [];
  }
}

export class OctopusCaptainFish extends Fish {
  override die() {
    animAccelerate(this, 2);
    const told = call(() => bus.emit(ConstantVals.AFTER_OCTOPUSCAPTAIN_DIE));
    end(this, delay(1.4), told, parallel(moveBy(0.35, 0, -90, sineIn), fadeOut(0.35)));
  }
}
