// The thunder bear has got away.
import { leavingPrefab } from '../../../src/table/bosses/icePieces';

export default leavingPrefab(806, 'thunderBear');
