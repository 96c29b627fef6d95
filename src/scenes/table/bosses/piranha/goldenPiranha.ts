// The golden piranha, which holds the gold that it has bitten off between its teeth.

import { isOwn } from '#core/player/GameUtil';
import { bus } from '#engine/events';
import type { Boss } from '../Boss';
import { showBossBadge } from '../bossBadge';
import { withStolen } from './piranhaShows';
import { SeatPiranha } from './SeatPiranha';
import { bigOne, bringGold, chairAndSlot, isInSum, PILE_GOES, piranhaFishLeaveRoom, placeAtSeat } from './seats';
import { goldenPiranha } from './species';

export default {
  type: goldenPiranha.type,
  Fish: SeatPiranha,
  isNeverLate: true,
  arrive: (sea, fish) => {
    piranhaFishLeaveRoom(sea, fish.position);
    fish.track = placeAtSeat(fish);
  },
  appear: (fish) => !bigOne.isBigPiranhaDying && bringGold(fish),
  // nobody sees to whom the gold flies, nor how much that is
  end: (_, { fishData }, isSeen) => {
    if (isSeen) return;
    bus.emit(`${PILE_GOES}${fishData.position}`);
    bigOne.held[chairAndSlot(fishData.position)[0]] = Number.NaN;
  },
  // whoever has been robbed sees who has got his gold
  caught: (fish) => {
    if (isOwn(fish.chairId) || bigOne.isBigPiranhaDying) return;
    void showBossBadge(fish, fish.fishScore, withStolen(fish.fishStateItem.stolen));
  },
  isSummed: ({ chairId }) => bigOne.isBigPiranhaDying || !isOwn(chairId),
  paysItself: isInSum,
} satisfies Boss;
