// What the other players see above the seat of a player who draws the snowman's gems.
import { Node } from '../../../../../../../../engine/node';
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { icon, moving, popIn } from '../../../../../../../../ui';
import { tryingLuck } from '../../../../../icePieces';

export default plainPrefab(() =>
  moving(new Node().add(tryingLuck('snowman', [icon('gem', 50)])), popIn(), { loop: false }),
);
