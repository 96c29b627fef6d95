// The golden piranha, which lies on the gold that it has bitten off.

import { bus } from '#engine/events';
import { FishUtil } from '../../sea/FishUtil';
import type { Boss } from '../Boss';
import { SeatPiranha } from './SeatPiranha';
import { bringGold, PILE_GOES, takeSeat } from './seats';
import { goldenPiranha } from './species';

class GoldenPiranha extends SeatPiranha {
  override subStart() {
    super.subStart();
    bringGold(this.fishData);
  }

  /** Its gold stays, until the server says to whom it flies. */
  override leave() {
    FishUtil.removeFish(this.node);
  }

  override backGroundLeave() {
    bus.emit(`${PILE_GOES}${this.fishData.position}`);
    super.backGroundLeave();
  }
}

export default { type: goldenPiranha.type, Fish: GoldenPiranha, arrive: takeSeat } satisfies Boss;
