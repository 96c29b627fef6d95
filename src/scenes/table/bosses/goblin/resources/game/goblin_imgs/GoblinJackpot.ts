// The sum when a player has won a part of the goblin's prize pool.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { species } from '../../../species';

export default tribalWinPrefab(species.type);
