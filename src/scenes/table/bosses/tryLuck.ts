// What the other players in the energy room see of a winner: a banner with his name, a sign above his seat while he
// plays, and then his result.

import { HEIGHT, WIDTH } from '../../../engine/stage';
import type { Label } from '../../../engine/text/label';
import { maskName } from '../../../features/account/maskName';
import { wordsOf } from '../../../ui';
import { zIndexLevel3 } from '../effects/heights';
import type { Prize } from '../effects/prizeRoad';
import { showBadge } from '../sea/CatchReplies';
import type { CaughtFish } from '../sea/caught';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import { fishName } from '../sea/fishName';
import { SeatLayer } from '../seats/SeatLayer';

interface Look {
  /** Path of the sign above the seat. */
  readonly display: string;
  /** Path of the banner that says who has caught the boss. Smaller bosses have none. */
  readonly banner?: string;
}

/** The banner is on the other side of the sea than the winner's seat, where the sign is. */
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
    showBadge(fish, null, fish.fishType);
  };

const winnerOf = ({ chairId }: CaughtFish) =>
  maskName(FishLayer.instance.seatLayer?.get(SeatLayer)?.getPlayerInfo(chairId)?.userInfo?.nickName ?? '');
