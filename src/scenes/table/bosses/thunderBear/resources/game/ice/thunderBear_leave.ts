// Says that the thunder bear has escaped.

import { leavingPrefab } from '#scenes/table/bosses/icePieces';
import { species } from '../../../species';

export default leavingPrefab(species.type, 'thunderBear');
