// The dotted line of a lock: as long as it is told to be, of dashes that are there from the start.
import { Node } from '../../../../engine/node';
import { prefab } from '../../../../engine/prefab';
import { pill } from '../../../../ui';
import { LockGuideLine } from '../../effects/LockGuideLine';

const DASH = [22, 6] as const;
const STEP = 38;
/** The field is no longer than this from corner to corner, with room for wide windows. */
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
