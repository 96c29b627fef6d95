// What the other players in the energy room see of a winner: besides his badge, a banner with his name.

import type { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { Prize } from '../effects/Prize';
import type { CaughtFish } from '../sea/caught';
import { FishLayer } from '../sea/FishLayer';
import { fishName } from '../sea/fishName';
import { SeatLayer } from '../seats/SeatLayer';
import { watchGame } from './bossBadge';

/** For `watch`, with the path of the banner, its height and its z-order, and what is seen at the winner's seat. */
export const killedBy =
  (banner: string, { y, z }: { y: number; z: number }, watch = watchGame) =>
  (prize: Prize) => {
    const { fish, hub } = prize;
    const words = wordsOf('boss_killed', [winnerOf(fish), fishName(fish.fishType)]);
    const prepare = (node: Node) => void ((node.findBelow('wordNode_name') as Label).text = words);
    void hub.show(banner, { x: WIDTH / 2, y }, { z, prepare });
    return watch(prize);
  };

const winnerOf = ({ chairId }: CaughtFish) =>
  FishLayer.instance.seatLayer?.get(SeatLayer)?.getPlayerInfo(chairId)?.userInfo?.nickName ?? '';
