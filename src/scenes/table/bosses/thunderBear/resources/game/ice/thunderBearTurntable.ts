// What the other players see above the seat of a player who plays for the thunder bear's gold or points.
import { Node } from '../../../../../../../engine/node';
import { prefab } from '../../../../../../../engine/prefab';
import { icon, moving, popIn } from '../../../../../../../ui';
import { tryingLuck } from '../../../../icePieces';
import { ThunderBearTurntableOther } from '../../../ThunderBearTurntableOther';

/** Seconds for which the sign for gold is shown. */
const WAITS = 2.6;

export default prefab(ThunderBearTurntableOther, () => {
  const stakes = (['coin', 'star'] as const).map((picture) => icon(picture, 50));
  const node = new Node().add(tryingLuck('thunderBear', stakes));
  return { node: moving(node, popIn(), { loop: false, length: WAITS }), stakes };
});
