// The orangutan pays.
import { tribalWinPrefab } from '../../../src/table/bosses/tribalPieces';
import { character } from '../../../src/ui/table';

export default tribalWinPrefab('bigWin_treasure', () => character('jungleKing', 300));
