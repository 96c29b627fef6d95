// The sum that the chief pays.

import { character } from '../../../../../../../ui/table';
import { tribalWinPrefab } from '../../../../tribalPieces';

export default tribalWinPrefab('bigWin_rich', () => character('chief', 290));
