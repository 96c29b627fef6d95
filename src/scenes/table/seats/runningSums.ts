// The sums that guns, drills, hammers and lightning count up above the seats: they leave room for each other, and whatever slides
// out there is hardly seen meanwhile.
import type { Node } from '../../../engine/node';
import { WIDTH } from '../../../engine/stage';

/** Each adds itself for as long as it exists. */
export const runningSums = new Set<Node>();

/** Some seat has a gun, a drill, a hammer or lightning at work. */
export const isCounting = () => [...runningSums].some(({ live }) => live);

/** One of them stands above a seat at the right. */
export const isCountingAtRight = () => [...runningSums].some((sum) => sum.live && sum.toWorld(0, 0).x > WIDTH / 2);

/** From the middle of one to that of the next, and how far aside they belong to the same side of the table. */
const [APART, ASIDE] = [58, 100];

/** Both seats of a side count in the middle between their badges: who comes second moves closer to his own. */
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
