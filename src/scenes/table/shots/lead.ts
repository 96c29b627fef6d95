// Where a skill has to aim: at the fish, or, as long as it is still outside, at the place where it and the bullet will meet.

import { FishConfig } from '../../../core/fish/FishConfig';
import { TableConfig } from '../../../core/fish/TableConfig';
import { GameUtil } from '../../../core/player/GameUtil';
import type { Node } from '../../../engine/node';
import { Fish } from '../sea/Fish';
import { FishTrack } from '../sea/FishTrack';

/** Frames of the fish's track that are looked at. */
const AHEAD = 29;
/** So exactly do they have to meet. */
const NEAR = 10;

/** The aim for a shot at that fish. */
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
