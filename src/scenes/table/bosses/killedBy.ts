// What the other players in the energy room see of a winner: besides his badge, a banner with his name.

import { frame } from '#engine/frame';
import type { Node } from '#engine/node';
import { HEIGHT, WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { zIndexLevel3 } from '../effects/heights';
import type { Prize } from '../effects/Prize';
import type { CaughtFish } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import { fishName } from '../sea/fishName';
import { playerAt } from '../seats/playerAt';
import { watchGame } from './bossBadge';

/** The banner is on the other side of the sea than the winner's badge. */
const bannerPlace = ({ chairId }: CaughtFish) => ({
  x: WIDTH / 2,
  y: (HEIGHT * (FishUtil.isAcross(chairId) ? 1 : 2)) / 3,
});

/** Seconds from the beginning of his badge to that of the banner. Until then, the last explosion of the boss can be there. */
const BANNER_AFTER = 0.8;

/** For `watch`, with the path of the banner. */
export const killedBy = (banner: string) => (prize: Prize) => {
  const { fish, hub } = prize;
  const look = {
    at: bannerPlace(fish),
    z: zIndexLevel3,
    prepare: (node: Node) =>
      void ((node.findBelow('wordNode_name') as Label).text = killerWords(fish.chairId, fish.fishType)),
  };
  frame.after(BANNER_AFTER, () => void hub.announce(banner, look), hub);
  return watchGame(prize);
};

/** Says who has caught a boss. */
export const killerWords = (chairId: number, type: number) =>
  wordsOf('boss_killed', [playerAt(chairId)?.nickName ?? '', fishName(type)]);
