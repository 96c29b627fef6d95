// The snowman has paid: he stands above his gold, and the night is full of light.

import { character } from '../../../../../../../ui/table';
import { tribalWinPrefab } from '../../../../tribalPieces';

export default tribalWinPrefab('bigWin_snowman', () => character('snowman', 280));
