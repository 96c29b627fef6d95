// Somebody plays for the thunder bear's gold, or for its points.
import { Node } from '../../../../../../../engine/node';
import { prefab } from '../../../../../../../engine/prefab';
import { moving, popIn } from '../../../../../../../ui';
import { heapOf, tryingLuck } from '../../../../icePieces';
import { ThunderBearTurntableOther } from '../../../ThunderBearTurntableOther';

/** Seconds for which gold is waited for. */
const WAITS = 2.6;

export default prefab(ThunderBearTurntableOther, () => {
  const stakes = (['coin', 'star'] as const).map((picture) => new Node().add(...heapOf(picture)));
  const node = new Node().add(tryingLuck(stakes));
  return { node: moving(node, popIn(), { loop: false, length: WAITS }), stakes };
});
