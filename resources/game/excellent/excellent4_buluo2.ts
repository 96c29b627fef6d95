// The chief pays.
import { tribalWinPrefab } from '../../../src/table/bosses/tribalPieces';
import { character } from '../../../src/ui/table';

export default tribalWinPrefab('bigWin_rich', () => character('chief', 290));
