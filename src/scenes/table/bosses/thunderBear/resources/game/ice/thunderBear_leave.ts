// Says that the thunder bear has escaped.
import { leavingPrefab } from '../../../../icePieces';

export default leavingPrefab(806, 'thunderBear');
