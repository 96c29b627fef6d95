// The sum that the chief pays.

import { tribalWinPrefab } from '#scenes/table/bosses/tribalPieces';
import { character } from '#ui/table';

export default tribalWinPrefab(() => character('chief', 290));
