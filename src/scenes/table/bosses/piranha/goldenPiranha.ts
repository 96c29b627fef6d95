// The golden piranha, which lies on the gold that it has bitten off.

import { entranceOf } from '#core/fish/FishConfig';
import type { Boss } from '../Boss';
import { SeatPiranha } from './SeatPiranha';
import { bigOne, bringGold, isInSum, piranhaFishLeaveRoom, placeAtSeat } from './seats';
import { goldenPiranha } from './species';

export default {
  type: goldenPiranha.type,
  Fish: SeatPiranha,
  isNeverLate: true,
  arrive: (sea, fish) => {
    piranhaFishLeaveRoom(sea, fish.position);
    fish.track = placeAtSeat(fish);
    fish.iActFrame -= entranceOf(fish.iFishType); // it was there before: whoever reads of his loss sees the thief
  },
  appear: (fish) => !bigOne.isBigPiranhaDying && bringGold(fish),
  isSummed: () => bigOne.isBigPiranhaDying,
  paysItself: isInSum,
} satisfies Boss;
