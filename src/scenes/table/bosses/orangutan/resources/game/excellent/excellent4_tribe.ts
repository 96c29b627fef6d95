// The sum that the orangutan pays.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default tribalWinPrefab(species.type);
