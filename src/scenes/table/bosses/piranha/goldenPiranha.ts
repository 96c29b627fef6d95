// The golden piranha, which lies on the gold that it has bitten off.

import { bus } from '#engine/events';
import type { Boss } from '../Boss';
import { SeatPiranha } from './SeatPiranha';
import { bigOne, bringGold, PILE_GOES, piranhaFishLeaveRoom, placeAtSeat } from './seats';
import { goldenPiranha } from './species';

export default {
  type: goldenPiranha.type,
  Fish: SeatPiranha,
  arrive: (sea, fish) => {
    piranhaFishLeaveRoom(sea, fish.position);
    fish.track = placeAtSeat(fish);
  },
  appear: (fish) => !bigOne.isBigPiranhaDying && bringGold(fish),
  // nobody sees to whom the gold flies
  end: (_, { fishData }, isSeen) => {
    if (!isSeen) bus.emit(`${PILE_GOES}${fishData.position}`);
  },
} satisfies Boss;
