// The sum that the orangutan pays.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { character } from '#ui/table';

export default tribalWinPrefab(() => character('orangutan', 300));
