// What the table sees of a winner in the energy room: his name across the sea, a display over his seat for as long as he tries
// his luck, and then what it has brought.

import { ConstantVals } from '../../../core/base/ConstantVals';
import { bus } from '../../../engine/events';
import { HEIGHT, WIDTH } from '../../../engine/stage';
import type { Label } from '../../../engine/text/label';
import { maskName } from '../../../features/account/maskName';
import { wordsOf } from '../../../ui';
import { zIndexLevel3 } from '../effects/heights';
import type { Prize } from '../effects/prizeRoad';
import type { CaughtFish } from '../sea/caught';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import { fishName } from '../sea/fishName';
import { SeatLayer } from '../seats/SeatLayer';

interface Look {
  /** The prefab over his seat. */
  readonly display: string;
  /** The prefab that says who has caught it, for those that are worth telling. */
  readonly banner?: string;
}

/** The display stands over the winner's seat, and the banner on the other side of the sea. */
const bannerPlace = ({ chairId }: CaughtFish) => ({
  x: WIDTH / 2,
  y: (HEIGHT * (FishUtil.isAcross(chairId) ? 1 : 2)) / 3,
});

export const tryLuck =
  ({ display, banner }: Look) =>
  async (prize: Prize) => {
    const { fish, hub, seat, settled } = prize;
    if (banner) {
      const words = wordsOf('boss_killed', [winnerOf(fish), fishName(fish.fishType)]);
      void hub.announce(banner, {
        at: bannerPlace(fish),
        z: zIndexLevel3,
        prepare: (node) => ((node.findBelow('wordNode_name') as Label).text = words),
      });
    }
    void prize.put(display, seat);
    if (!(await settled)) return;
    const { fishScore, fishStateItem, fishType } = fish;
    bus.emit(ConstantVals.SHOW_TURNTABLE1, seat, fishScore + fishStateItem.addToDrawPool, null, fishType);
  };

const winnerOf = ({ chairId }: CaughtFish) =>
  maskName(FishLayer.instance.seatLayer?.get(SeatLayer)?.getPlayerInfo(chairId)?.userInfo?.nickName ?? '');
