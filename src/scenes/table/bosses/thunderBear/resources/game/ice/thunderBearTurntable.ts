// What the other players see above the seat of a player who plays for the thunder bear's gold or points.
import { Node } from '../../../../../../../engine/node';
import { prefab } from '../../../../../../../engine/prefab';
import { moving, popIn } from '../../../../../../../ui';
import { heapOf, tryingLuck } from '../../../../icePieces';
import { ThunderBearTurntableOther } from '../../../ThunderBearTurntableOther';

/** Seconds for which the sign for gold is shown. */
const WAITS = 2.6;

export default prefab(ThunderBearTurntableOther, () => {
  const stakes = (['coin', 'star'] as const).map((picture) => new Node().add(...heapOf(picture)));
  const node = new Node().add(tryingLuck(stakes));
  return { node: moving(node, popIn(), { loop: false, length: WAITS }), stakes };
});
