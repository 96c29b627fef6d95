// The sums that free guns, drills, hammers and lightning count up above the seats. They keep clear of each other, and
// other panels can ask whether one of them is in the way.

import { TableConfig } from '#core/fish/TableConfig';
import { isOwn } from '#core/player/GameUtil';
import { clamp, type Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { styled } from '#ui';
import { outwards } from '../AtEdge';
import { FishUtil } from '../sea/FishUtil';

/** Each sum adds its node for as long as it exists. */
export const runningSums = new Set<Node>();
/** The chair whose catches a sum counts. */
export const chairOfSum = new WeakMap<Node, number>();

/** From now on, a sum counts what that seat catches. Neighbours win silver. */
export function countFor(chairId: number, sum: Node, label: Label) {
  chairOfSum.set(sum, chairId);
  label.style = styled(isOwn(chairId) ? 'gold' : 'silver', label.style.size);
}

/** The sums that count what that seat catches now. */
const sumsOf = (chairId: number) => [...runningSums].filter((sum) => sum.live && chairOfSum.get(sum) === chairId);

/** Whether a sum counts what that seat catches now: then the fish tell nothing themselves. */
export const isCounting = (chairId: number) => sumsOf(chairId).length > 0;

/** Whether a sum is shown above a seat on the right. */
export const isCountingAtRight = () => [...runningSums].some((sum) => sum.live && sum.toWorld(0, 0).x > WIDTH / 2);

/** Sums at one side of the table are at least so far above each other. */
const APART = 84;
/** Those whose x differ by no more are at the same side. */
const SAME_SIDE = 100;

/** From the side of the screen to the middle of the player's own sum: above his purse, where neither his gun nor its shots cover it. */
const FROM_SIDE = 112;
/**
 * From the middle of a neighbour's badge to his sum: towards his gun, but not so far that it covers the muzzle, and outwards, since the
 * tray of skills is near.
 */
const FROM_BADGE = { x: 24, y: 54 };

/**
 * Where the sum of a seat is counted: the player's own above his purse, a neighbour's right before his gun, so that everybody sees whose it
 * is, and so that his badge has room behind it.
 */
export function sumAt(chairId: number): Point {
  const seat = FishUtil.getRelativeChairId(chairId);
  if (isOwn(chairId)) {
    const { x, y } = TableConfig.PLAYERS_GOLD_POS[seat]!;
    return { x: outwards(clamp(x, FROM_SIDE, WIDTH - FROM_SIDE)), y };
  }
  const { x, y } = TableConfig.BADGES_POS[seat]!;
  return {
    x: x + (x < WIDTH / 2 ? -FROM_BADGE.x : FROM_BADGE.x),
    y: y + (FishUtil.isAcross(chairId) ? FROM_BADGE.y : -FROM_BADGE.y),
  };
}

/** Two sums of one seat would be at the same place: the second one moves towards the middle of the sea. */
export function keepApart(sum: Node, chairId: number) {
  const way = FishUtil.isAcross(chairId) ? -1 : 1;
  const { x, y } = sum.toWorld(0, 0);
  for (const other of runningSums) {
    const at = other.toWorld(0, 0);
    if (other === sum || !other.live || Math.abs(at.x - x) > SAME_SIDE || Math.abs(at.y - y) >= APART) continue;
    sum.y += at.y + way * APART - y;
    return;
  }
}
