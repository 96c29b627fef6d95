// The sum that the chief pays.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default tribalWinPrefab(species.type);
