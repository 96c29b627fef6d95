// The sum that the orangutan pays.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { character } from '#ui/table';

export default tribalWinPrefab('bigWin_treasure', () => character('orangutan', 300));
