// The sums that free guns, drills, hammers and lightning count up above the seats. They keep clear of each other, and
// other panels can ask whether one of them is in the way.
import type { Point } from '#engine/geometry';
import type { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';

/** Each sum adds its node for as long as it exists. */
export const runningSums = new Set<Node>();

/** Whether a sum is shown above a seat on the right. */
export const isCountingAtRight = () => [...runningSums].some((sum) => sum.live && sum.toWorld(0, 0).x > WIDTH / 2);

/** Least distance between two sums, and how close their x must be to belong to the same side of the table. */
const APART = 58;
const ASIDE = 100;

/** How far from the middle of the badge that is, and how far beside it: the tray of skills is near. */
const GUN = 84;
const ASIDE_OF_TRAY = 24;

/**
 * Where a neighbour's sum is counted, by the place of his badge: right before his gun, so that everybody sees whose it is, and
 * so that the badge has room behind it.
 */
export const atGun = ({ x, y }: Readonly<Point>, isAcross: boolean): Point => ({
  x: x + (x < WIDTH / 2 ? -ASIDE_OF_TRAY : ASIDE_OF_TRAY),
  y: y + (isAcross ? GUN : -GUN),
});

/** Two sums of one seat would be at the same place: the second one moves towards the middle of the sea. */
export function makeRoom(sum: Node, isAcross: boolean) {
  const way = isAcross ? -1 : 1;
  const { x, y } = sum.toWorld(0, 0);
  for (const other of runningSums) {
    const at = other.toWorld(0, 0);
    if (other === sum || !other.live || Math.abs(at.x - x) > ASIDE || Math.abs(at.y - y) >= APART) continue;
    sum.y += at.y + way * APART - y;
    return;
  }
}
