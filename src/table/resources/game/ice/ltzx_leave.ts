// The thunder bear has got away.
import { leavingPrefab } from '../../../bosses/icePieces';

export default leavingPrefab(806, 'thunderBear');
