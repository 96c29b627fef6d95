// The sum that the orangutan pays.

import { character } from '../../../../../../../ui/table';
import { tribalWinPrefab } from '../../../../tribalPieces';

export default tribalWinPrefab('bigWin_treasure', () => character('orangutan', 300));
