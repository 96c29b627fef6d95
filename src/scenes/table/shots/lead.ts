// Where a skill aims: at the fish, or, while the fish is still outside the screen, at the place where the bullet will
// meet it.

import { FishConfig } from '#core/fish/FishConfig';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import type { Node } from '#engine/node';
import { Fish } from '../sea/Fish';
import { FishTrack } from '../sea/FishTrack';

/** How many frames ahead the fish's track is searched. */
const AHEAD = 29;
/** How near the bullet has to come to the fish. */
const NEAR = 10;

/** The point to aim at. */
export function getFirePos(node: Node) {
  const here = { x: node.x, y: node.y };
  const track = node.get(FishTrack);
  if (!track || !node.get(Fish)?.isFishOutScreen()) return here;
  const from = TableConfig.getChairPos(GameUtil.instance.myRelativeChairId);
  for (let frames = 1; frames <= AHEAD; frames++) {
    const there = track.getPosByFrame(frames);
    if (!there) return here;
    const way = Math.hypot(there.x - from.x, there.y - from.y);
    if (Math.abs(way - TableConfig.FISH_SPEED * frames * FishConfig.FrameInterval) < NEAR)
      return { x: there.x, y: there.y };
  }
  return here;
}
