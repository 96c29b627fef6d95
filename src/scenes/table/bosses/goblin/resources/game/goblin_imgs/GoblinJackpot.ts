// The goblin's sack bursts: a part of the pool has been won.

import { character } from '../../../../../../../ui/table';
import { tribalWinPrefab } from '../../../../tribalPieces';

export default tribalWinPrefab('goblin_jackpot', () => character('goblin', 270));
