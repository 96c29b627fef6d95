// The sum when a player has won a part of the goblin's prize pool.

import { character } from '../../../../../../../ui/table';
import { tribalWinPrefab } from '../../../../tribalPieces';

export default tribalWinPrefab('goblin_jackpot', () => character('goblin', 270));
