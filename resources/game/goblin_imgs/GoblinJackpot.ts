// The goblin's sack bursts: a part of the pool has been won.
import { tribalWinPrefab } from '../../../src/table/bosses/tribalPieces';
import { character } from '../../../src/ui/table';

export default tribalWinPrefab('goblin_jackpot', () => character('goblin', 270));
