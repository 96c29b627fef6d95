// The sum when a player has won a part of the goblin's prize pool.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { character } from '#ui/table';

export default tribalWinPrefab(() => character('goblin', 270));
