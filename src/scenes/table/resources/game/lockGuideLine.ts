// The dotted line from a cannon to its locked fish. All dashes exist from the start; `LockGuideLine` only changes how
// many are visible.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { pill } from '#ui';
import { LockGuideLine } from '../../effects/LockGuideLine';

/** Length and width of a dash. */
const DASH = [22, 6] as const;
/** From the middle of a dash to that of the next. */
const STEP = 38;
/** The longest line in the field, from corner to corner of a wide window. */
const LONGEST = 1700;

export default prefab(LockGuideLine, () => {
  const dashes = Array.from({ length: Math.floor(LONGEST / STEP) }, (_, i) =>
    pill(DASH, { fill: 'rgba(255,240,170,.9)', line: 'rgba(255,120,60,.9)', lineWidth: 1.5 }).at(110 + i * STEP, 0),
  );
  const node = new Node().add(...dashes);
  node.setAnchor(0, 0.5);
  node.clips = true;
  return { node, dashes };
});
