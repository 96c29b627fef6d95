// Somebody plays for the thunder bear's gold, or for its points.
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { heapOf, tryingLuck } from '../../../src/table/bosses/icePieces';
import { ThunderBearTurntableOther } from '../../../src/table/bosses/thunderBear/ThunderBearTurntableOther';
import { moving, popIn } from '../../../src/ui';

/** Seconds for which gold is waited for. */
const WAITS = 2.6;

export default prefab(ThunderBearTurntableOther, () => {
  const stakes = (['coin', 'star'] as const).map((picture) => new Node().add(...heapOf(picture)));
  const node = new Node().add(tryingLuck(stakes));
  return { node: moving(node, popIn(), { loop: false, length: WAITS }), stakes };
});
