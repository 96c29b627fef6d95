// What the other players see above the seat of a player who draws the snowman's gems.
import { Node } from '../../../../../../../../engine/node';
import { plainPrefab } from '../../../../../../../../engine/prefab';
import { moving, popIn } from '../../../../../../../../ui';
import { heapOf, tryingLuck } from '../../../../../icePieces';

export default plainPrefab(() => moving(new Node().add(tryingLuck(heapOf('gem'))), popIn(), { loop: false }));
