// The sum of gold that the snowman pays.

import { character } from '../../../../../../../ui/table';
import { tribalWinPrefab } from '../../../../tribalPieces';

export default tribalWinPrefab('bigWin_snowman', () => character('snowman', 280));
