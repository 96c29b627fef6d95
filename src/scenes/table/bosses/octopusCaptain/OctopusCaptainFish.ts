// The octopus captain in the sea. When he is caught, he swells to twice his size and struggles.
import { ConstantVals } from '#core/base/ConstantVals';
import { bus } from '#engine/events';
import { call, delay } from '#engine/motion';
import { animAccelerate, end } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';

declare module '#engine/events' {
  interface Payloads {
    AFTER_OCTOPUSCAPTAIN_DIE: [];
  }
}

export class OctopusCaptainFish extends Fish {
  override die() {
    this.node.scale = 2;
    animAccelerate(this, 2);
    const tell = call(() => bus.emit(ConstantVals.AFTER_OCTOPUSCAPTAIN_DIE)); // Spare: nobody listens
    end(this, delay(1.4), tell, delay(0.1));
  }
}
