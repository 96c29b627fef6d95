// The octopus captain in the sea: caught, he swells before he is gone.
import { ConstantVals } from '../../../base/ConstantVals';
import { cubicOut } from '../../../engine/ease';
import { bus } from '../../../engine/events';
import { call, delay, fadeOut, scaleTo } from '../../../engine/motion';
import { animAccelerate, end } from '../../sea/deaths';
import { Fish } from '../../sea/Fish';

declare module '../../../engine/events' {
  interface Payloads {
    AFTER_OCTOPUSCAPTAIN_DIE: [];
  }
}

export class OctopusCaptainFish extends Fish {
  override die() {
    animAccelerate(this, 2);
    const { scaleX, scaleY } = this.node;
    const told = call(() => bus.emit(ConstantVals.AFTER_OCTOPUSCAPTAIN_DIE));
    end(this, scaleTo(0.2, scaleX * 2, scaleY * 2, cubicOut), delay(1.2), told, fadeOut(0.1));
  }
}
