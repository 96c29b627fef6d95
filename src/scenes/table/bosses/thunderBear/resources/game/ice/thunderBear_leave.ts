// Says that the thunder bear has escaped.
import { leavingPrefab } from '#scenes/table/bosses/icePieces';

export default leavingPrefab(806, 'thunderBear');
