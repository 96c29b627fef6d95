// The thunder bear has got away.
import { leavingPrefab } from '../../../../icePieces';

export default leavingPrefab(806, 'thunderBear');
