// Shakes a node on the screen.
// Spare: nothing in the game uses it at present.
import { call, moveBy, repeat, sequence } from '#engine/motion';
import type { Node } from '#engine/node';

/** Tag of the motion, by which a running one is found. */
const SHAKING = 999;
/** Seconds of a quarter of a jolt. */
const JOLT = 0.016;

/** Shakes a node around its place, unless it is shaking already. */
export function createShake(node: Node, times = 6, distance = 100, done?: () => void) {
  if (node.moves(SHAKING)) return;
  const jolt = sequence(
    moveBy(JOLT, -distance, distance),
    moveBy(JOLT, distance * 2, -distance * 2),
    moveBy(JOLT, -distance, distance),
  );
  node.run(
    sequence(
      repeat(times, jolt),
      call(() => done?.()),
    ),
    SHAKING,
  );
}
