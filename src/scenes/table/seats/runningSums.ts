// The sums that free guns, drills, hammers and lightning count up above the seats. They keep clear of each other, and
// other panels can ask whether one of them is in the way.
import type { Node } from '../../../engine/node';
import { WIDTH } from '../../../engine/stage';

/** Each sum adds its node for as long as it exists. */
export const runningSums = new Set<Node>();

/** Whether a sum is shown above a seat on the right. */
export const isCountingAtRight = () => [...runningSums].some((sum) => sum.live && sum.toWorld(0, 0).x > WIDTH / 2);

/** Least distance between two sums, and how close their x must be to belong to the same side of the table. */
const [APART, ASIDE] = [58, 100];

/**
 * Two seats on one side would both count in the middle between their badges: the second sum moves closer to its own
 * seat.
 */
export function makeRoom(sum: Node, isAcross: boolean) {
  const way = isAcross ? 1 : -1;
  const { x, y } = sum.toWorld(0, 0);
  for (const other of runningSums) {
    const at = other.toWorld(0, 0);
    if (other === sum || !other.live || Math.abs(at.x - x) > ASIDE || Math.abs(at.y - y) >= APART) continue;
    sum.y += at.y + way * APART - y;
    return;
  }
}
