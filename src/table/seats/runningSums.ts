// The sums that guns, drills, hammers and lightning count up above the seats: whatever slides out there is hardly seen meanwhile.
import type { Node } from '../../engine/node';
import { WIDTH } from '../../engine/stage';

/** Each adds itself for as long as it exists. */
export const runningSums = new Set<Node>();

/** One of them stands above a seat at the right. */
export const isCountingAtRight = () => [...runningSums].some((sum) => sum.live && sum.toWorld(0, 0).x > WIDTH / 2);
